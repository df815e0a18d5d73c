import { createSelector, weakMapMemoize } from "reselect";
import type { DraftSearchFiltersType, FilterValues, RootState } from "src/core";
import type { Category, Location } from "src/domain";
import {
  EXTRA_FIELDS_PREFIX,
  FilterCollection,
  transformFilterCollectionToSearchParams,
} from "src/search/engine";
import type { FieldValue } from "../types";

/** What the filters of these keys hold. */
export interface DraftSearchValues {
  [FilterValues.category]: Category;
  [FilterValues.location]: Location;
}

interface DraftValueRequest<Attribute> {
  attribute: Attribute;
  draftFilterName: DraftSearchFiltersType;
}

export const createDraftFiltersSelector = (key: DraftSearchFiltersType) => (state: RootState) => state[key];

/** One selector for each draft, so that all its controls share one collection. */
export const selectDraftSearchFilters = weakMapMemoize((key: DraftSearchFiltersType) =>
  createSelector([(state: RootState) => state[key].filters], (filters) => new FilterCollection(filters)),
);

export const selectDraftSearchParams = weakMapMemoize((key: DraftSearchFiltersType) =>
  createSelector([selectDraftSearchFilters(key)], transformFilterCollectionToSearchParams),
);

export const selectDraftFilterValue = <Attribute extends keyof DraftSearchValues>(
  state: RootState,
  { attribute, draftFilterName }: DraftValueRequest<Attribute>,
): DraftSearchValues[Attribute] | null =>
  selectDraftSearchFilters(draftFilterName)(state).getFilterValue<DraftSearchValues[Attribute]>(attribute) ??
  null;

export const selectDraftFilterExtraFieldValue = (
  state: RootState,
  { attribute, draftFilterName }: DraftValueRequest<string>,
): FieldValue =>
  selectDraftSearchFilters(draftFilterName)(state).getFilterValue<FieldValue>(
    EXTRA_FIELDS_PREFIX + attribute,
    null,
  );
