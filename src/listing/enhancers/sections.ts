import { ListViewTypes } from "src/core";
import { AdUtils, type LiteAd } from "src/domain";
import { findFallbackSlot } from "./fallbackAds";
import { findAdRowIndex, insertRow, isAdRow } from "./rows";
import type { HitsEnhancer, ListRow, PlainRow } from "./types";

export const insertInitialElementsEnhancer: HitsEnhancer = (rows, { initialElements }) => [
  ...initialElements,
  ...rows,
];

/** Pages overlap when new ads come in meanwhile. Two slots may show the same ad, one slot only once. */
export const filterDuplicateResultsByUniquePerSlot: HitsEnhancer = (rows) => {
  const seen = new Set<string>();
  return rows.filter((row) => {
    if (!isAdRow(row)) {
      return true;
    }
    const key = `${row.externalID}-${row.requestIndex}`;
    const isNew = !seen.has(key);
    seen.add(key);
    return isNew;
  });
};

function insertBeforeFirst(
  rows: ListRow[],
  isWanted: (ad: LiteAd) => boolean,
  viewType: PlainRow["viewType"],
): ListRow[] {
  const index = findAdRowIndex(rows, isWanted);
  return index < 0 ? rows : insertRow(rows, index, viewType);
}

/** Ads from around the searched place stand under a heading of their own, whatever was paid for them. */
export const insertProductSectionHeader: HitsEnhancer = (rows, { state }) => {
  const fallbackSlot = findFallbackSlot(state);
  const isOfPlace = ({ requestIndex = 0 }: LiteAd) => fallbackSlot < 0 || requestIndex < fallbackSlot;
  return insertBeforeFirst(
    insertBeforeFirst(
      rows,
      (ad) => AdUtils.isEliteAd(ad) && isOfPlace(ad),
      ListViewTypes.ELITE_ADS_SECTION_HEADER,
    ),
    (ad) => AdUtils.isFeaturedAd(ad) && isOfPlace(ad),
    ListViewTypes.FEATURED_ADS_SECTION_HEADER,
  );
};

/** The slots of the default rule. */
const FEATURED_SLOT = 1;
const NORMAL_SLOT = 2;

export const splitFeaturedAndNormalAds: HitsEnhancer = (rows) => {
  const featured = findAdRowIndex(rows, ({ requestIndex }) => requestIndex === FEATURED_SLOT);
  const normal = findAdRowIndex(rows, ({ requestIndex }) => requestIndex === NORMAL_SLOT);
  return featured >= 0 && featured < normal
    ? insertRow(rows, normal, ListViewTypes.NORMAL_ADS_SECTION_HEADER)
    : rows;
};
