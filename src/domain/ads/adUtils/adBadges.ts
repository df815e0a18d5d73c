import { EMPTY_ARRAY } from "src/core";
import { CategoryUtils } from "../../categories/categoryUtils";
import { AdBadgeType, type DocumentTag } from "../../constants";
import { byOrder } from "../../lists";
import type { AdBadge } from "../../types";
import { isFullAd } from "./adPhotos";
import type { MaybeAd } from "./readableAd";

export const NON_ACTIONABLE_BADGE_TYPES: readonly AdBadgeType[] = [
  AdBadgeType.PURPOSE,
  AdBadgeType.DELIVERY,
  AdBadgeType.CUSTOM_TAG,
];

const isAboveZero = (count: number | undefined): boolean => count !== undefined && count > 0;

export const shouldShowVirtualTourBadge = (ad: MaybeAd): boolean => isAboveZero(ad?.panoramaCount);
export const shouldShowVideoBadge = (ad: MaybeAd): boolean => isAboveZero(ad?.videoCount);
export const shouldShowDocumentsBadge = (ad: MaybeAd): boolean => isAboveZero(ad?.documentCount);

export const isAvailableForDelivery = (ad: MaybeAd): boolean =>
  isFullAd(ad) && Boolean(ad.deliveryInformation);

export const isDeliverable = (ad: MaybeAd): boolean =>
  isFullAd(ad) ? isAvailableForDelivery(ad) : ad?.isDeliverable === true;

/** In the order of their numbers; a tag of the same number comes after. */
const FIXED_BADGES = [
  { type: AdBadgeType.VERIFIED_SELLER, applies: (ad: MaybeAd) => ad?.isSellerVerified === true },
  { type: AdBadgeType.VIRTUAL_TOUR, applies: shouldShowVirtualTourBadge },
  { type: AdBadgeType.VIDEO, applies: shouldShowVideoBadge },
  { type: AdBadgeType.DELIVERY, applies: isDeliverable },
  { type: AdBadgeType.DOCUMENTS, applies: shouldShowDocumentsBadge },
];

/** The ad's badges in the order shown; a maximum of 0 keeps them all. */
export function getBadges(ad: MaybeAd, maximum = 0): readonly AdBadge[] {
  if (!ad) {
    return EMPTY_ARRAY;
  }
  const fixed = FIXED_BADGES.flatMap(({ type, applies }, order): AdBadge[] =>
    applies(ad) ? [{ type, order }] : [],
  );
  const custom = (ad.adTags ?? []).map((tag): AdBadge => ({ ...tag, type: AdBadgeType.CUSTOM_TAG }));
  const badges = [...fixed, ...custom].sort(byOrder);
  return maximum > 0 ? badges.slice(0, maximum) : badges;
}

const isNonActionable = ({ type }: AdBadge): boolean => NON_ACTIONABLE_BADGE_TYPES.includes(type);

export function getNonActionableBadges(ad: MaybeAd): readonly AdBadge[] {
  const badges = getBadges(ad).filter(isNonActionable);
  return ad?.category?.some(CategoryUtils.isOfPropertiesType)
    ? [{ type: AdBadgeType.PURPOSE, order: 0 }, ...badges]
    : badges;
}

/** Badges that open something: the virtual tour, the video, the documents. */
export const getActionableBadges = (ad: MaybeAd): readonly AdBadge[] =>
  getBadges(ad).filter((badge) => badge.type !== AdBadgeType.VERIFIED_SELLER && !isNonActionable(badge));

export const getDocumentTag = (ad: MaybeAd): DocumentTag | undefined => ad?.documentsTags?.[0];
