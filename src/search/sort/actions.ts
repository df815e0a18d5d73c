import type { SortOption } from "src/search/engine";

export const SortOptionActions = {
  CHANGE_SORTING: "SORT_OPTIONS/CHANGE_SORTING",
  CHANGE_SORTING_FROM_FILTERS: "SORT_OPTIONS/CHANGE_SORTING_FROM_FILTERS",
} as const;

export interface SortChoice {
  label: string;
  value: SortOption;
}

/** Searches again in that order. */
export const changeSortingAction = (choice: SortChoice) => ({
  type: SortOptionActions.CHANGE_SORTING,
  choice,
});

/** The order waits for the filters to be applied. */
export const changeSortingFromFiltersAction = (choice: SortOption) => ({
  type: SortOptionActions.CHANGE_SORTING_FROM_FILTERS,
  choice,
});
