import { ListViewTypes } from "src/core";
import { AdUtils, type LiteAd } from "src/domain";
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

export const insertProductSectionHeader: HitsEnhancer = (rows) =>
  insertBeforeFirst(
    insertBeforeFirst(rows, AdUtils.isEliteAd, ListViewTypes.ELITE_ADS_SECTION_HEADER),
    AdUtils.isFeaturedAd,
    ListViewTypes.FEATURED_ADS_SECTION_HEADER,
  );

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
