/** Wishes for results; only sagas handle them. */
export const SearchSagaActions = {
  REFINE_SEARCH: "SEARCH_SAGA/REFINE_SEARCH",
  SEARCH_FROM_NAVIGATION_PARAMS: "SEARCH_SAGA/SEARCH_FROM_NAVIGATION_PARAMS",
  NAVIGATE_TO_SEARCH: "SEARCH_SAGA/NAVIGATE_TO_SEARCH",
  NAVIGATE_TO_REMARKING_PAGE: "SEARCH_SAGA/NAVIGATE_TO_REMARKETING",
} as const;
export type SearchSagaActions = (typeof SearchSagaActions)[keyof typeof SearchSagaActions];

/** Commands of the screens that edit the stored search in place. */
export const DraftFiltersAction = {
  APPLY_FILTERS: "DRAFT_FILTERS/APPLY_FILTERS",
  RESET_FILTERS: "DRAFT_FILTERS/RESET_FILTERS",
  RESET_TO_DEFAULTS: "DRAFT_FILTERS/RESET_TO_DEFAULTS",
} as const;
export type DraftFiltersAction = (typeof DraftFiltersAction)[keyof typeof DraftFiltersAction];
