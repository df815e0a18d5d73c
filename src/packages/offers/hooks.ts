import { anyLoad, useIsResourceInFetchState } from "src/api";
import { Resource, useSelector } from "src/core";
import { selectPackageOffersCount } from "./selectors";

export const useIsFetchingPackages = () => useIsResourceInFetchState(Resource.PACKAGE_OFFERS, anyLoad);
export const useIsLoadingPackageOffers = useIsFetchingPackages;
export const usePackageOffersCount = () => useSelector(selectPackageOffersCount);
