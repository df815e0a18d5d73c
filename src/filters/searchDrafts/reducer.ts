import type { Reducer, UnknownAction } from "redux";
import { DraftSearchFiltersType, FilterValues } from "src/core";
import { FilterCollection, transformFilterCollectionToSearchParams } from "src/search/engine";
import {
  type clearDraftSearchFilters,
  createDraftSearchFiltersActions,
  type setDraftSearchFilters,
} from "./actions";
import type { DraftSearchFiltersState } from "./types";

const initialState: DraftSearchFiltersState = { filters: null, searchParams: null };

const keepOnly = (
  { filters, searchParams }: DraftSearchFiltersState,
  keys: readonly string[],
): DraftSearchFiltersState => ({
  filters: new FilterCollection(filters).subset(keys).serialize(),
  searchParams: {
    ...(keys.includes(FilterValues.location) && { location: searchParams?.location }),
    ...(keys.includes(FilterValues.category) && { category: searchParams?.category }),
  },
});

export function createDraftSearchFiltersReducer(key: DraftSearchFiltersType) {
  const actions = createDraftSearchFiltersActions(key);

  const reducer: Reducer<DraftSearchFiltersState> = (state = initialState, action: UnknownAction) => {
    switch (action.type) {
      case actions.SET_FILTERS:
        return { ...state, filters: (action as ReturnType<typeof setDraftSearchFilters>).filters };
      case actions.APPLY_FILTERS:
        return {
          ...state,
          searchParams:
            state.filters && transformFilterCollectionToSearchParams(new FilterCollection(state.filters)),
        };
      case actions.CLEAR_FILTERS: {
        const { preservedKeys } = action as ReturnType<typeof clearDraftSearchFilters>;
        return preservedKeys ? keepOnly(state, preservedKeys) : initialState;
      }
      default:
        return state;
    }
  };

  return { reducer, actions };
}

export const sellerProfileFiltersReducer = createDraftSearchFiltersReducer(
  DraftSearchFiltersType.USER_PROFILE,
).reducer;

export const propertyVerticalDraftFiltersReducer = createDraftSearchFiltersReducer(
  DraftSearchFiltersType.PROPERTY_VERTICAL,
).reducer;
