import { ListLayoutType, ListViewTypes } from "src/core";
import { AdUtils, type LiteAd } from "src/domain";
import { selectUserExternalID } from "src/session/user/selectors";
import { isAdRow } from "./rows";
import type { HitsEnhancer, HitsEnhancerContext } from "./types";

function getHorizontalViewType(ad: LiteAd, userExternalID: string | undefined): ListViewTypes {
  if (AdUtils.shouldShowDeliveryCTAOnSearch(ad) && !AdUtils.isOwnerOfAd(ad, userExternalID)) {
    return ListViewTypes.LARGE_HORIZONTAL_CARD_ITEM;
  }
  if (AdUtils.isEliteAd(ad)) {
    return ListViewTypes.GIANT_HORIZONTAL_CARD_ITEM;
  }
  const lines = [AdUtils.hasPrice(ad), AdUtils.hasSubtitle(ad), AdUtils.getBadges(ad).length > 0];
  switch (lines.filter(Boolean).length) {
    case 3:
      return ListViewTypes.LARGE_HORIZONTAL_CARD_ITEM;
    case 2:
      return ListViewTypes.MEDIUM_HORIZONTAL_CARD_ITEM;
    default:
      return ListViewTypes.SMALL_HORIZONTAL_CARD_ITEM;
  }
}

/* Ads are marked in place: lists tell by identity which rows need no redrawing. */

export function setHorizontalViewTypeForAd(
  ad: LiteAd,
  { state }: Pick<HitsEnhancerContext, "state">,
): LiteAd {
  ad.viewType = getHorizontalViewType(ad, selectUserExternalID(state));
  return ad;
}

export const setHorizontalViewTypeEnhancer: HitsEnhancer = (rows, context) => {
  for (const ad of rows.filter(isAdRow)) {
    setHorizontalViewTypeForAd(ad, context);
  }
  return rows;
};

function getVerticalViewType(ads: readonly LiteAd[]): ListViewTypes {
  if (ads.some(AdUtils.hasSubtitle)) {
    return ListViewTypes.LARGE_VERTICAL_CARD_ITEM;
  }
  return ads.some(AdUtils.hasPrice)
    ? ListViewTypes.MEDIUM_VERTICAL_CARD_ITEM
    : ListViewTypes.SMALL_VERTICAL_CARD_ITEM;
}

/** Tiles of a mosaic are all as high as the fullest one needs. */
export const setVerticalViewTypeEnhancer: HitsEnhancer = (rows) => {
  const ads = rows.filter(isAdRow);
  const viewType = getVerticalViewType(ads);
  for (const ad of ads) {
    ad.viewType = viewType;
  }
  return rows;
};

export const setFullScreenViewTypeEnhancer: HitsEnhancer = (rows) => {
  for (const ad of rows.filter(isAdRow)) {
    ad.viewType = AdUtils.isEliteAd(ad)
      ? ListViewTypes.GIANT_FULL_SCREEN_CARD
      : ListViewTypes.LARGE_FULL_SCREEN_CARD;
  }
  return rows;
};

const ENHANCERS: Readonly<Record<ListLayoutType, HitsEnhancer>> = {
  [ListLayoutType.HORIZONTAL]: setHorizontalViewTypeEnhancer,
  [ListLayoutType.VERTICAL]: setVerticalViewTypeEnhancer,
  [ListLayoutType.FULL_SCREEN]: setFullScreenViewTypeEnhancer,
};

export const setViewTypeEnhancer: HitsEnhancer = (rows, context) =>
  context.layoutType === undefined ? rows : ENHANCERS[context.layoutType](rows, context);
