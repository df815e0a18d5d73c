import { FilterValues, ListViewTypes } from "src/core";
import {
  ExactFilter,
  ExclusionFilter,
  FilterKeys,
  type SearchRootState,
  type SearchSlot,
  selectCurrentSearchParams,
  selectSearchPageNumber,
  selectSearchSettings,
} from "src/search/engine";
import { findAdRowIndex, insertRow } from "./rows";
import type { HitsEnhancer } from "./types";

/** Whether the slot looks around the searched place, for ads that nobody promotes. */
function isOutsidePlace({ filters = [] }: SearchSlot, level: number): boolean {
  const isPromoted = filters.some(
    ({ type, attribute }) => type === ExactFilter.TYPE_NAME && attribute === FilterValues.product,
  );
  const placeAttribute = `location.lvl${level}.externalID`;
  return (
    !isPromoted &&
    filters.some(
      ({ key, type, attribute }) =>
        key === FilterKeys.INSIDE_CIRCLE ||
        (type === ExclusionFilter.TYPE_NAME && attribute === placeAttribute),
    )
  );
}

/** The position of the first slot that only fills up what the searched place leaves; -1 when there is none. */
export function findFallbackSlot(state: SearchRootState): number {
  const { slotRules, activeSlotRule } = selectSearchSettings(state);
  const rule = slotRules?.[activeSlotRule || "default"];
  const { location } = selectCurrentSearchParams(state);
  if (!rule || !location) {
    return -1;
  }
  const { hitsPerSlot, slots } = rule;
  const sizes = typeof hitsPerSlot === "function" ? hitsPerSlot(selectSearchPageNumber(state)) : hitsPerSlot;
  return slots.findIndex((slot, position) => sizes[position] === 0 && isOutsidePlace(slot, location.level));
}

export const splitNormalAdsAndFallbackAds: HitsEnhancer = (rows, { state }) => {
  const slot = findFallbackSlot(state);
  if (slot < 0) {
    return rows;
  }
  const index = findAdRowIndex(rows, ({ requestIndex = 0 }) => requestIndex >= slot);
  return index > 0 && index < rows.length - 1
    ? insertRow(rows, index, ListViewTypes.FALLBACK_SLOTS_SEPARATOR)
    : rows;
};
