import type { DraftSearchFiltersType } from "src/core";
import type { CategoryField, SearchParams } from "src/domain";
import type { FilterCollection } from "src/search/engine";
import type { FieldValue } from "../types";

export function createDraftSearchFiltersActions(key: DraftSearchFiltersType) {
  const prefix = key.toUpperCase();
  return Object.freeze({
    SET_FILTERS: `${prefix}/SET_FILTERS`,
    SET_FILTER_FOR_FIELD: `${prefix}/SET_FILTER_FOR_FIELD`,
    SET_FILTERS_FROM_PARAMS: `${prefix}/SET_FILTERS_FROM_PARAMS`,
    RESET_FILTERS: `${prefix}/RESET_FILTERS`,
    CLEAR_FILTERS: `${prefix}/CLEAR_FILTERS`,
    APPLY_FILTERS: `${prefix}/APPLY_FILTERS`,
  });
}

const typesOf = createDraftSearchFiltersActions;

export const setDraftSearchFilters = (key: DraftSearchFiltersType, filters?: FilterCollection | null) => ({
  type: typesOf(key).SET_FILTERS,
  filters: filters?.serialize() ?? null,
});

export const setDraftSearchFilterForField = (
  key: DraftSearchFiltersType,
  categoryField: Pick<CategoryField, "attribute" | "filterType">,
  value: FieldValue,
) => ({ type: typesOf(key).SET_FILTER_FOR_FIELD, categoryField, value });

export const setDraftSearchFiltersFromParams = (key: DraftSearchFiltersType, params: SearchParams) => ({
  type: typesOf(key).SET_FILTERS_FROM_PARAMS,
  params,
});

/** Takes the category and the extra fields out of the draft, for the person to apply. */
export const resetDraftSearchFilters = (key: DraftSearchFiltersType) => ({
  type: typesOf(key).RESET_FILTERS,
});

export const applyDraftSearchFilters = (key: DraftSearchFiltersType) => ({
  type: typesOf(key).APPLY_FILTERS,
});

/** Forgets the draft and what is applied, but for the filters of the preserved keys. */
export const clearDraftSearchFilters = (key: DraftSearchFiltersType, preservedKeys?: readonly string[]) => ({
  type: typesOf(key).CLEAR_FILTERS,
  preservedKeys,
});
