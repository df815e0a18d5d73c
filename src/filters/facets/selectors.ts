import { createSelector } from "reselect";
import { EMPTY_ARRAY } from "src/core";
import { type FacetCount, type SearchRootState, selectSearchFacets } from "src/search/engine";

/** Numbers of ads by the value they share. */
export const selectFacetsGrouppedByChoiceValue = createSelector(
  [(state: SearchRootState, attribute: string) => selectSearchFacets(state)[attribute]],
  (counts: readonly FacetCount[] = EMPTY_ARRAY): Readonly<Record<string, number | undefined>> =>
    Object.fromEntries(counts.map(({ value, count }) => [value, count])),
);
