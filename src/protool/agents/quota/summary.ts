import { groupBy } from "src/core";
import { type AgentQuotaEntry, computeQuotaData, PackageUtils } from "src/domain";

export function summarizeQuota(entries: readonly AgentQuotaEntry[]) {
  const usages = entries.map((entry) => ({
    ...entry,
    usageLimit: entry.totalLimit,
    usages: entry.totalConsumption,
  }));
  return computeQuotaData(
    groupBy(usages, (usage) => PackageUtils.computePackageGroupKey(usage.productPackageOffer)),
  );
}
