import { createSelector } from "reselect";
import { createResourceSelector } from "src/api";
import { EMPTY_ARRAY, groupBy, Resource } from "src/core";
import { computeQuotaData, PackageUtils } from "src/domain";

export const selectAgentQuotaData = createResourceSelector(Resource.PROTOOL_AGENT_QUOTA, EMPTY_ARRAY);

export const selectAgentQuotaSummary = createSelector([selectAgentQuotaData], (entries) => {
  const usages = entries.map((entry) => ({
    ...entry,
    usageLimit: entry.totalLimit,
    usages: entry.totalConsumption,
  }));
  return computeQuotaData(
    groupBy(usages, (usage) => PackageUtils.computePackageGroupKey(usage.productPackageOffer)),
  );
});
