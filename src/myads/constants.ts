import { MyAdsStatus } from "src/core";
import { AdVirtualState } from "src/domain";

/** The states that each choice of the status filter asks for; none means all. */
export const filtersToStates: Readonly<Record<MyAdsStatus, readonly AdVirtualState[]>> = {
  [MyAdsStatus.VIEW_ALL]: [],
  [MyAdsStatus.ACTIVE_ADS]: [AdVirtualState.ACTIVE, AdVirtualState.FEATURED, AdVirtualState.ELITE],
  [MyAdsStatus.INACTIVE_ADS]: [
    AdVirtualState.EXPIRED,
    AdVirtualState.OUTDATED,
    AdVirtualState.DISABLED,
    AdVirtualState.SOLD,
  ],
  [MyAdsStatus.PENDING_ADS]: [
    AdVirtualState.MODERATION_PENDING,
    AdVirtualState.FEATURED_PENDING,
    AdVirtualState.ELITE_PENDING,
  ],
  [MyAdsStatus.MODERATED_ADS]: [AdVirtualState.MODERATION_HARD_REJECT, AdVirtualState.MODERATION_SOFT_REJECT],
  [MyAdsStatus.LIMITED]: [AdVirtualState.LIMITED],
  [MyAdsStatus.FEATURED]: [AdVirtualState.FEATURED],
  [MyAdsStatus.ELITE]: [AdVirtualState.ELITE],
};
