/** Why applying a bought package to an ad failed. */
export const ApplyPackageError = {
  REJECTED_AD: "rejected_ad",
  AD_ALREADY_HAS_PACKAGE: "ad_already_has_package",
  PACKAGE_TIME_SHORT: "package_time_short",
  INSUFFICIENT_QUOTA: "insufficient_quota",
  INVALID_DATA: "invalid_data",
  UNKNOWN: "unknown",
} as const;
export type ApplyPackageError = (typeof ApplyPackageError)[keyof typeof ApplyPackageError];

/** The order of the payments list. The values never leave the app. */
export const SortType = { NEWEST_FIRST: "asc-date", OLDEST_FIRST: "desc-date" } as const;
export type SortType = (typeof SortType)[keyof typeof SortType];

/** The key of the group of entries that fit no other. */
export const NO_GROUP = "null";
