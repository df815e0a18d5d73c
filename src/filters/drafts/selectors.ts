import type { DraftFiltersType } from "src/core";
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

export const selectDraftFilterAttributeValue = (
  state: DraftFiltersRootState,
  { attribute, ...slice }: SliceName & { attribute: string },
): unknown => selectDraftFilters(state, slice)?.[attribute];
