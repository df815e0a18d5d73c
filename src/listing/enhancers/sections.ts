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

/** Puts the heading above the first ad that is none of `before`, when it is `wanted`. */
function insertHeading(
  rows: ListRow[],
  viewType: PlainRow["viewType"],
  { wanted, before }: Record<"wanted" | "before", (ad: LiteAd) => boolean>,
): ListRow[] {
  const index = findAdRowIndex(rows, (ad) => !before(ad));
  const first = rows[index];
  return first && isAdRow(first) && wanted(first) ? insertRow(rows, index, viewType) : rows;
}

/**
 * Promoted ads that stand among ordinary ones have no heading. Nor do those from around the searched place, which has one of
 * its own, whatever was paid for them.
 */
export const insertProductSectionHeader: HitsEnhancer = (rows, { state }) => {
  const fallbackSlot = findFallbackSlot(state);
  const isOfPlace = ({ requestIndex = 0 }: LiteAd) => fallbackSlot < 0 || requestIndex < fallbackSlot;
  const withElite = insertHeading(rows, ListViewTypes.ELITE_ADS_SECTION_HEADER, {
    wanted: (ad) => AdUtils.isEliteAd(ad) && isOfPlace(ad),
    before: () => false,
  });
  return insertHeading(withElite, ListViewTypes.FEATURED_ADS_SECTION_HEADER, {
    wanted: (ad) => AdUtils.isFeaturedAd(ad) && isOfPlace(ad),
    before: AdUtils.isEliteAd,
  });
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
