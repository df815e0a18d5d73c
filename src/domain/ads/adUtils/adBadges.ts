import { EMPTY_ARRAY } from "src/core";
import { CategoryUtils } from "../../categories/categoryUtils";
import { AdBadgeType, type DocumentTag } from "../../constants";
import { byOrder } from "../../lists";
import type { AdBadge } from "../../types";
import { isFullAd } from "./adPhotos";
import type { MaybeAd } from "./readableAd";

/** Where an ad's page shows each type: among the plain labels, among the chips that open something, or at the seller's name. */
const PLACES = {
  [AdBadgeType.PURPOSE]: "label",
  [AdBadgeType.DELIVERY]: "label",
  [AdBadgeType.CUSTOM_TAG]: "label",
  [AdBadgeType.VIRTUAL_TOUR]: "chip",
  [AdBadgeType.VIDEO]: "chip",
  [AdBadgeType.DOCUMENTS]: "chip",
  [AdBadgeType.VERIFIED_SELLER]: "seller",
} as const satisfies Record<AdBadgeType, string>;

type BadgeAt<Place> = AdBadge & {
  type: { [Type in AdBadgeType]: (typeof PLACES)[Type] extends Place ? Type : never }[AdBadgeType];
};
export type NonActionableBadge = BadgeAt<"label">;
export type ActionableBadge = BadgeAt<"chip">;

const isAboveZero = (count: number | undefined): boolean => count !== undefined && count > 0;

export const shouldShowVirtualTourBadge = (ad: MaybeAd): boolean => isAboveZero(ad?.panoramaCount);
export const shouldShowVideoBadge = (ad: MaybeAd): boolean => isAboveZero(ad?.videoCount);
export const shouldShowDocumentsBadge = (ad: MaybeAd): boolean => isAboveZero(ad?.documentCount);

export const isAvailableForDelivery = (ad: MaybeAd): boolean =>
  isFullAd(ad) && Boolean(ad.deliveryInformation);

export const isDeliverable = (ad: MaybeAd): boolean =>
  isFullAd(ad) ? isAvailableForDelivery(ad) : ad?.isDeliverable === true;

type FixedBadgeType = Exclude<AdBadgeType, typeof AdBadgeType.CUSTOM_TAG | typeof AdBadgeType.PURPOSE>;

/** Which ads have a badge, in the order of the badges' numbers; a tag of the same number comes after. */
const FIXED_BADGES: Readonly<Record<FixedBadgeType, (ad: MaybeAd) => boolean>> = {
  [AdBadgeType.VERIFIED_SELLER]: (ad) => ad?.isSellerVerified === true,
  [AdBadgeType.VIRTUAL_TOUR]: shouldShowVirtualTourBadge,
  [AdBadgeType.VIDEO]: shouldShowVideoBadge,
  [AdBadgeType.DELIVERY]: isDeliverable,
  [AdBadgeType.DOCUMENTS]: shouldShowDocumentsBadge,
};

/** The ad's badges in the order shown; a maximum of 0 keeps them all. */
export function getBadges(ad: MaybeAd, maximum = 0): readonly AdBadge[] {
  if (!ad) {
    return EMPTY_ARRAY;
  }
  const fixed = Object.entries(FIXED_BADGES).flatMap(([type, applies], order): AdBadge[] =>
    applies(ad) ? [{ type: type as FixedBadgeType, order }] : [],
  );
  const custom = (ad.adTags ?? []).map((tag): AdBadge => ({ ...tag, type: AdBadgeType.CUSTOM_TAG }));
  const badges = [...fixed, ...custom].sort(byOrder);
  return maximum > 0 ? badges.slice(0, maximum) : badges;
}

const isNonActionable = (badge: AdBadge): badge is NonActionableBadge => PLACES[badge.type] === "label";
const isActionable = (badge: AdBadge): badge is ActionableBadge => PLACES[badge.type] === "chip";

export function getNonActionableBadges(ad: MaybeAd): readonly NonActionableBadge[] {
  const badges = getBadges(ad).filter(isNonActionable);
  return ad?.category?.some(CategoryUtils.isOfPropertiesType)
    ? [{ type: AdBadgeType.PURPOSE, order: 0 }, ...badges]
    : badges;
}

/** Badges that open something: the virtual tour, the video, the documents. */
export const getActionableBadges = (ad: MaybeAd): readonly ActionableBadge[] =>
  getBadges(ad).filter(isActionable);

export const getDocumentTag = (ad: MaybeAd): DocumentTag | undefined => ad?.documentsTags?.[0];
