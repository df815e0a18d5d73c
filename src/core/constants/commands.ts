/* Commands that features carry out and that the layers beneath them give too: links, navigation hooks, the check of the network. */

/** Commands that search; only sagas handle them. */
export const SearchSagaActions = {
  REFINE_SEARCH: "SEARCH_SAGA/REFINE_SEARCH",
  SEARCH_FROM_NAVIGATION_PARAMS: "SEARCH_SAGA/SEARCH_FROM_NAVIGATION_PARAMS",
  NAVIGATE_TO_SEARCH: "SEARCH_SAGA/NAVIGATE_TO_SEARCH",
  NAVIGATE_TO_REMARKING_PAGE: "SEARCH_SAGA/NAVIGATE_TO_REMARKETING",
} as const;
export type SearchSagaActions = (typeof SearchSagaActions)[keyof typeof SearchSagaActions];

/** Commands of the filter controls; only sagas handle them. */
export const FilterSagaActions = {
  SET_FILTERS_FROM_PARAMS: "FILTER_SAGA/SET_FILTERS_FROM_PARAMS",
  SET_FILTER_FOR_CATEGORY_FIELD: "FILTER_SAGA/SET_FILTER_FOR_CATEGORY_FIELD",
  CLEAR_FILTERS: "FILTERS_SAGA/CLEAR_FILTERS",
} as const;
export type FilterSagaActions = (typeof FilterSagaActions)[keyof typeof FilterSagaActions];

export const CloseLoginActions = {
  COMPUTE_NEXT_SCREEN: "CLOSE_LOGIN/COMPUTE_NEXT_SCREEN",
} as const;

export const DraftAdCommands = {
  CREATE_AD: "DRAFTAD/CREATE_AD",
  EDIT_AD: "DRAFTAD/EDIT_AD",
  CLEAR_DRAFT_AD: "DRAFTAD/CLEAR_DRAFT",
} as const;
