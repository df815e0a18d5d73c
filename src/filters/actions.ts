import { FilterSagaActions } from "src/core";
import type { CategoryField, SearchParams } from "src/domain";
import type { FieldValue } from "./types";

/** Changes the stored filters and their counts; no results are fetched. */
export const setFiltersFromParamsAction = (params: SearchParams) => ({
  type: FilterSagaActions.SET_FILTERS_FROM_PARAMS,
  params,
});

export const setFilterForCategoryFieldAction = (
  categoryField: Pick<CategoryField, "attribute" | "filterType">,
  value: FieldValue,
) => ({ type: FilterSagaActions.SET_FILTER_FOR_CATEGORY_FIELD, categoryField, value });

/** Forgets the search but for its place. */
export const clearFiltersAction = () => ({ type: FilterSagaActions.CLEAR_FILTERS });
