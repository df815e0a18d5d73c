import type { DraftFiltersType } from "src/core";
import type { CategoryField } from "src/domain";
import type { DraftFilterValues } from "./types";

interface Payloads {
  SET_FILTERS: { filters: DraftFilterValues | null };
  SET_FILTER_FOR_FIELD: { categoryField: FilteredField; value: unknown };
  SET_FILTERS_FROM_PARAMS: { params: DraftFilterValues };
  RESET_FILTERS: object;
  CLEAR_FILTERS: { preservedKeys?: readonly string[] };
  APPLY_FILTERS: object;
  SET_APPLIED_FILTERS: { filters: DraftFilterValues | null };
  REMOVE_FILTER: { filterKey: string; filterValue?: unknown };
}
type Verb = keyof Payloads;

type FilteredField = Pick<CategoryField, "attribute" | "filterType">;
export type DraftFiltersAction<Name extends Verb> = { type: string } & Payloads[Name];

const typeOf = (key: DraftFiltersType, verb: Verb): string => `${key.toUpperCase()}/${verb}`;

export const createDraftFiltersActions = (key: DraftFiltersType): Readonly<Record<Verb, string>> =>
  Object.freeze({
    SET_FILTERS: typeOf(key, "SET_FILTERS"),
    SET_FILTER_FOR_FIELD: typeOf(key, "SET_FILTER_FOR_FIELD"),
    SET_FILTERS_FROM_PARAMS: typeOf(key, "SET_FILTERS_FROM_PARAMS"),
    RESET_FILTERS: typeOf(key, "RESET_FILTERS"),
    CLEAR_FILTERS: typeOf(key, "CLEAR_FILTERS"),
    APPLY_FILTERS: typeOf(key, "APPLY_FILTERS"),
    SET_APPLIED_FILTERS: typeOf(key, "SET_APPLIED_FILTERS"),
    REMOVE_FILTER: typeOf(key, "REMOVE_FILTER"),
  });

const createAction = <Name extends Verb>(
  key: DraftFiltersType,
  verb: Name,
  payload: Payloads[Name],
): DraftFiltersAction<Name> => ({ type: typeOf(key, verb), ...payload });

const nullIfEmpty = (filters?: DraftFilterValues | null): DraftFilterValues | null =>
  filters && Object.keys(filters).length > 0 ? filters : null;

export const setDraftFilters = (key: DraftFiltersType, filters?: DraftFilterValues | null) =>
  createAction(key, "SET_FILTERS", { filters: nullIfEmpty(filters) });

export const setAppliedFilters = (key: DraftFiltersType, filters?: DraftFilterValues | null) =>
  createAction(key, "SET_APPLIED_FILTERS", { filters: nullIfEmpty(filters) });

export const setDraftFilterForField = (key: DraftFiltersType, categoryField: FilteredField, value: unknown) =>
  createAction(key, "SET_FILTER_FOR_FIELD", { categoryField, value });

export const setDraftFiltersFromParams = (key: DraftFiltersType, params: DraftFilterValues) =>
  createAction(key, "SET_FILTERS_FROM_PARAMS", { params });

/** Takes every choice of the draft back, for the person to apply. */
export const resetDraftFilters = (key: DraftFiltersType) => createAction(key, "RESET_FILTERS", {});

export const applyDraftFilters = (key: DraftFiltersType) => createAction(key, "APPLY_FILTERS", {});

/** Forgets the draft and what is applied, but for the preserved attributes. */
export const clearFilters = (key: DraftFiltersType, preservedKeys?: readonly string[]) =>
  createAction(key, "CLEAR_FILTERS", { preservedKeys });

/** Removes an applied filter, or one value of its list. */
export const removeFilter = (key: DraftFiltersType, filterKey: string, filterValue?: unknown) =>
  createAction(key, "REMOVE_FILTER", { filterKey, filterValue });
