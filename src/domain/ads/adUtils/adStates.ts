import { AdState, AdVirtualState } from "../../constants";
import { hasVirtualState, type MaybeAd } from "./readableAd";

const ACTIVE = [AdVirtualState.ACTIVE, AdVirtualState.FEATURED, AdVirtualState.ELITE];
const SEARCHABLE = [...ACTIVE, AdVirtualState.FEATURED_PENDING];
const EDITABLE = [
  ...ACTIVE,
  AdVirtualState.EXPIRED,
  AdVirtualState.LIMITED,
  AdVirtualState.MODERATION_PENDING,
  AdVirtualState.MODERATION_SOFT_REJECT,
];

const hasState =
  (...states: AdState[]) =>
  (ad: MaybeAd): boolean =>
    states.some((state) => state === ad?.state);

export const isActiveAd = (ad: MaybeAd): boolean => hasVirtualState(ad, ACTIVE);

export const isSearchableAd = (ad: MaybeAd): boolean =>
  ad?.virtualState ? hasVirtualState(ad, SEARCHABLE) : ad?.state === AdState.ACTIVE;

export const isVirtuallyFeaturedAd = (ad: MaybeAd): boolean => ad?.virtualState === AdVirtualState.FEATURED;

export const isModerationPendingAd = (ad: MaybeAd): boolean =>
  ad?.virtualState === AdVirtualState.MODERATION_PENDING;

export const isInactiveAd = hasState(
  AdState.INACTIVE,
  AdState.SOLD,
  AdState.ARCHIVED,
  AdState.EXPIRED,
  AdState.DELETED,
);
export const isLimitedAd = hasState(AdState.LIMITED);
export const isPendingAd = hasState(AdState.PENDING);
export const isModeratedAd = hasState(AdState.REJECTED);
export const isHardRejectedAd = isModeratedAd;
export const isRejectedAd = hasState(AdState.REJECTED, AdState.SOFT_REJECTED);

export const isEditableAd = (ad: MaybeAd): boolean => hasVirtualState(ad, EDITABLE);
