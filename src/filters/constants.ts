/** Commands of the filter controls; only sagas handle them. */
export const FilterSagaActions = {
  SET_FILTERS_FROM_PARAMS: "FILTER_SAGA/SET_FILTERS_FROM_PARAMS",
  SET_FILTER_FOR_CATEGORY_FIELD: "FILTER_SAGA/SET_FILTER_FOR_CATEGORY_FIELD",
  CLEAR_FILTERS: "FILTERS_SAGA/CLEAR_FILTERS",
} as const;
export type FilterSagaActions = (typeof FilterSagaActions)[keyof typeof FilterSagaActions];
