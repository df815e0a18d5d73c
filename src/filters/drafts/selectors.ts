import { createSelector } from "reselect";
import { type DraftFiltersType, tidyWordsOrNumber } from "src/core";
import type { DraftFiltersRootState, DraftFilterValues } from "./types";

interface SliceName {
  draftFilterName: DraftFiltersType;
}

export const selectDraftFilters = (
  state: DraftFiltersRootState,
  { draftFilterName }: SliceName,
): DraftFilterValues | null => state[draftFilterName]?.draftFilters ?? null;

export const selectAppliedFilters = (
  state: DraftFiltersRootState,
  { draftFilterName }: SliceName,
): DraftFilterValues | null => state[draftFilterName]?.appliedFilters ?? null;

/** What a list is asked for: typed texts come without what was pasted along. */
export const createAppliedFiltersSelector = <Filters extends DraftFilterValues>(
  draftFilterName: DraftFiltersType,
) =>
  createSelector(
    [(state: DraftFiltersRootState) => selectAppliedFilters(state, { draftFilterName })],
    (values) =>
      Object.fromEntries(
        Object.entries(values ?? {}).map(([attribute, value]) => [
          attribute,
          typeof value === "string" ? tidyWordsOrNumber(value) : value,
        ]),
      ) as Partial<Filters>,
  );

export const selectDraftFilterAttributeValue = (
  state: DraftFiltersRootState,
  { attribute, ...slice }: SliceName & { attribute: string },
): unknown => selectDraftFilters(state, slice)?.[attribute];
