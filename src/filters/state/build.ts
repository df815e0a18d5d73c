import { selectExcludedCategoriesSlugs, selectSearchFuzzySettings } from "src/api";
import { selectFilterTypesForCategoryFields } from "src/categories/selectors";
import { select } from "src/core";
import type { SearchParams } from "src/domain";
import { type FilterCollection, selectCurrentSearchParams, setFilters } from "src/search/engine";
import { put, type SagaGenerator } from "typed-redux-saga";
import { createFiltersFromSearchParams, refineSearchParams } from "./collection";

export function* createFiltersSaga(params: SearchParams): SagaGenerator<FilterCollection> {
  const types = yield* select(selectFilterTypesForCategoryFields, {
    categoryID: params.category?.id,
    extraFields: params.extraFields,
  });
  const excludedCategorySlugs = yield* select(selectExcludedCategoriesSlugs);
  const fuzzy = yield* select(selectSearchFuzzySettings);
  return createFiltersFromSearchParams(types, params, { excludedCategorySlugs }, { fuzzy });
}

/** What "Clear all" leaves of a search: everything but its extra fields and its page. */
export const createDefaultFiltersSaga = (params: SearchParams): SagaGenerator<FilterCollection> =>
  createFiltersSaga({ ...params, extraFields: null, page: undefined });

/** Stores the current search with the change; fetches nothing. */
export function* refineFiltersSaga(refinement: SearchParams): SagaGenerator<void> {
  const params = refineSearchParams(yield* select(selectCurrentSearchParams), refinement);
  yield* put(setFilters(yield* createFiltersSaga(params)));
}
