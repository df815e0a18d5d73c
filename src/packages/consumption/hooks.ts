import { anyLoad, ResourceFetchReason, useIsResourceInFetchState } from "src/api";
import { Resource, useSelector } from "src/core";
import { selectPackageConsumptionResults } from "./selectors";

const foregroundLoad = {
  ...anyLoad,
  reasons: [ResourceFetchReason.FOREGROUND_REFRESH, ResourceFetchReason.UNKNOWN],
};

export const usePackageConsumptionAds = () => useSelector(selectPackageConsumptionResults);

export const useIsFetchingPackageConsumptionAds = () =>
  useIsResourceInFetchState(Resource.AD_PACKAGE_CONSUMPTION, foregroundLoad);
