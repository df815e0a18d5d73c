import { ListLayoutType, ListViewTypes } from "src/core";
import { AdUtils, type LiteAd } from "src/domain";
import { selectUserExternalID } from "src/session/user/selectors";
import { isAdRow } from "./rows";
import type { HitsEnhancer, HitsEnhancerContext, ListRow } from "./types";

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

const copies = new WeakMap<LiteAd, Map<ListViewTypes, LiteAd>>();

/** The same copy as long as the record and its size stay: lists tell by identity which rows to draw anew. */
function withViewType(ad: LiteAd, viewType: ListViewTypes): LiteAd {
  const known = copies.get(ad) ?? new Map<ListViewTypes, LiteAd>();
  const copy = known.get(viewType) ?? { ...ad, viewType };
  copies.set(ad, known.set(viewType, copy));
  return copy;
}

const mapAds = (rows: readonly ListRow[], change: (ad: LiteAd) => LiteAd): ListRow[] =>
  rows.map((row) => (isAdRow(row) ? change(row) : row));

export const setHorizontalViewTypeForAd = (
  ad: LiteAd,
  { state }: Pick<HitsEnhancerContext, "state">,
): LiteAd => withViewType(ad, getHorizontalViewType(ad, selectUserExternalID(state)));

export const setHorizontalViewTypeEnhancer: HitsEnhancer = (rows, context) =>
  mapAds(rows, (ad) => setHorizontalViewTypeForAd(ad, context));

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
  const viewType = getVerticalViewType(rows.filter(isAdRow));
  return mapAds(rows, (ad) => withViewType(ad, viewType));
};

export const setFullScreenViewTypeEnhancer: HitsEnhancer = (rows) =>
  mapAds(rows, (ad) =>
    withViewType(
      ad,
      AdUtils.isEliteAd(ad) ? ListViewTypes.GIANT_FULL_SCREEN_CARD : ListViewTypes.LARGE_FULL_SCREEN_CARD,
    ),
  );

const ENHANCERS: Readonly<Record<ListLayoutType, HitsEnhancer>> = {
  [ListLayoutType.HORIZONTAL]: setHorizontalViewTypeEnhancer,
  [ListLayoutType.VERTICAL]: setVerticalViewTypeEnhancer,
  [ListLayoutType.FULL_SCREEN]: setFullScreenViewTypeEnhancer,
};

export const setViewTypeEnhancer: HitsEnhancer = (rows, context) =>
  context.layoutType === undefined ? rows : ENHANCERS[context.layoutType](rows, context);
