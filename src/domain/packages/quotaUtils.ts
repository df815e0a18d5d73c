/*
 * Sums the usages and limits of bought packages into four quotas and gives each quota its title. A
 * fixed table says which package groups feed a quota, and the packages of those groups are
 * gathered into one list and added up. A package group feeds one quota at most, so nothing is
 * counted twice.
 */
import type { Translator } from "src/core";
import { GroupKey, PackageGroupKey } from "../constants";

/** Which packages count towards each quota. */
const PACKAGE_GROUPS: Readonly<Record<GroupKey, readonly string[]>> = {
  [GroupKey.LIMIT]: [
    PackageGroupKey.LIMIT,
    PackageGroupKey.LIMIT_AND_AUTOBOOST,
    PackageGroupKey.LIMIT_AND_FEATURED,
  ],
  [GroupKey.ELITE]: [PackageGroupKey.ELITE],
  [GroupKey.FEATURED]: [PackageGroupKey.FEATURED],
  [GroupKey.BOOST]: [PackageGroupKey.AUTOBOOST, PackageGroupKey.BOOST_TO_TOP],
};

interface PackageUsage {
  usages: number;
  usageLimit: number;
}

export interface Quota {
  used: number;
  total: number;
}

/** In the order in which the summaries list them. */
export type QuotaData = Record<GroupKey, Quota>;

/**
 * Starting from zeros makes an empty list a quota of 0 out of 0 instead of an error.
 */
function addUp(usages: readonly PackageUsage[]): Quota {
  return usages.reduce(
    ({ used, total }, usage) => ({ used: used + usage.usages, total: total + usage.usageLimit }),
    { used: 0, total: 0 },
  );
}

/** What the packages of each group, given by their key, leave to use. */
export function computeQuotaData(
  usagesByPackageGroup: Readonly<Record<string, readonly PackageUsage[]>>,
): QuotaData {
  // A group without packages may be absent from the input. Keys that the table does not name are
  // never read, so they change no quota.
  const quotaOf = (key: GroupKey): Quota =>
    addUp(PACKAGE_GROUPS[key].flatMap((packageGroup) => usagesByPackageGroup[packageGroup] ?? []));
  // Written out by hand because the order of the keys is the order of the summaries.
  return {
    [GroupKey.LIMIT]: quotaOf(GroupKey.LIMIT),
    [GroupKey.ELITE]: quotaOf(GroupKey.ELITE),
    [GroupKey.FEATURED]: quotaOf(GroupKey.FEATURED),
    [GroupKey.BOOST]: quotaOf(GroupKey.BOOST),
  };
}

/**
 * Takes any string, and gives undefined for one that is not a quota's key.
 */
export function computeGroupTitle(i18n: Translator, group: string): string | undefined {
  switch (group) {
    case GroupKey.LIMIT:
      return i18n._("Listing Quota");
    case GroupKey.FEATURED:
      return i18n._("Featured");
    case GroupKey.ELITE:
      return i18n._("Elite");
    case GroupKey.BOOST:
      return i18n._("Bump Up");
    default:
      return undefined;
  }
}
