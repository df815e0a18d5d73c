import { anyLoad, useIsResourceInErrorState, useIsResourceInFetchState } from "src/api";
import { Resource, useSelector } from "src/core";
import { selectPackageOffersCount } from "./selectors";

export const useIsFetchingPackages = () => useIsResourceInFetchState(Resource.PACKAGE_OFFERS, anyLoad);
export const useHavePackagesFailed = () => useIsResourceInErrorState(Resource.PACKAGE_OFFERS);
export const usePackageOffersCount = () => useSelector(selectPackageOffersCount);
