import { AdExtraFieldsKeys } from "src/domain";

/** Commands of the filter controls; only sagas handle them. */
export const FilterSagaActions = {
  SET_FILTERS_FROM_PARAMS: "FILTER_SAGA/SET_FILTERS_FROM_PARAMS",
  SET_FILTER_FOR_CATEGORY_FIELD: "FILTER_SAGA/SET_FILTER_FOR_CATEGORY_FIELD",
  CLEAR_FILTERS: "FILTERS_SAGA/CLEAR_FILTERS",
} as const;
export type FilterSagaActions = (typeof FilterSagaActions)[keyof typeof FilterSagaActions];

/** The two steps between a category and its results: a make, then a model. */
export const HierarchicalFieldActionTypes = { SET_PARENT: "SET_PARENT", SET_CHILD: "SET_CHILD" } as const;

export const NO_MAKE_AND_MODEL = Object.freeze({
  [AdExtraFieldsKeys.MAKE]: null,
  [AdExtraFieldsKeys.MODEL]: null,
});
