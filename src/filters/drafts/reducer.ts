import type { Reducer, UnknownAction } from "redux";
import type { DraftFiltersType } from "src/core";
import { createDraftFiltersActions, type DraftFiltersAction } from "./actions";
import type { DraftFiltersState, DraftFilterValues } from "./types";

const initialState: DraftFiltersState = { draftFilters: null, appliedFilters: null };

const pick = (values: DraftFilterValues | null, keys: readonly string[]): DraftFilterValues =>
  Object.fromEntries(Object.entries(values ?? {}).filter(([key]) => keys.includes(key)));

function withoutFilter(
  applied: DraftFilterValues | null,
  { filterKey, filterValue }: DraftFiltersAction<"REMOVE_FILTER">,
): DraftFilterValues {
  const value = applied?.[filterKey];
  const isListed = Array.isArray(value) && filterValue !== undefined && filterValue !== null;
  return { ...applied, [filterKey]: isListed ? value.filter((one) => one !== filterValue) : null };
}

/** What a list other than the search is filtered by: a draft, edited on a screen of its own, and what is applied. */
export function createDraftFiltersReducer(key: DraftFiltersType) {
  const actions = createDraftFiltersActions(key);

  const reducer: Reducer<DraftFiltersState> = (state = initialState, action: UnknownAction) => {
    switch (action.type) {
      case actions.SET_FILTERS:
        return { ...state, draftFilters: (action as DraftFiltersAction<"SET_FILTERS">).filters };
      case actions.SET_APPLIED_FILTERS:
        return { ...state, appliedFilters: (action as DraftFiltersAction<"SET_APPLIED_FILTERS">).filters };
      case actions.APPLY_FILTERS:
        return { ...state, appliedFilters: state.draftFilters };
      case actions.REMOVE_FILTER:
        return {
          ...state,
          appliedFilters: withoutFilter(state.appliedFilters, action as DraftFiltersAction<"REMOVE_FILTER">),
        };
      case actions.CLEAR_FILTERS: {
        const { preservedKeys } = action as DraftFiltersAction<"CLEAR_FILTERS">;
        return preservedKeys
          ? {
              draftFilters: pick(state.draftFilters, preservedKeys),
              appliedFilters: pick(state.appliedFilters, preservedKeys),
            }
          : initialState;
      }
      default:
        return state;
    }
  };

  return { reducer, actions };
}
