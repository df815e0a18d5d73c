import { useIsAwaited, useIsResourceInErrorState } from "src/api";
import { Resource, useSelector } from "src/core";
import { selectPackageOffersCount } from "./selectors";

export const useIsFetchingPackages = () => useIsAwaited(Resource.PACKAGE_OFFERS);
export const useHavePackagesFailed = () => useIsResourceInErrorState(Resource.PACKAGE_OFFERS);
export const usePackageOffersCount = () => useSelector(selectPackageOffersCount);
