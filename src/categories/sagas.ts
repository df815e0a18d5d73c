import {
  createElasticSearchFetchResourceSaga,
  createHydrateResourceSaga,
  createKordaFetchResourceSaga,
  ResourceActionStatus,
  resetResource,
  selectResourceState,
} from "src/api";
import { Resource, readEach, select, watchLatest } from "src/core";
import { type Category, type CategoryDocument, transformCategory, transformCategoryFields } from "src/domain";
import type { FacetCount } from "src/search/engine";
import { put, type SagaGenerator } from "typed-redux-saga";
import { CategoriesActions, CategoryFacetsActions, CategoryFieldsActions } from "./actions";
import { selectCategoriesAsDictByExternalID } from "./selectors";
import type { CategoryFacet } from "./types";

export const fetchCategoriesSaga = createKordaFetchResourceSaga(Resource.CATEGORIES, CategoriesActions, {
  persist: true,
  transformer: (categories: CategoryDocument[]): Category[] => readEach(categories, transformCategory),
});

export const hydrateCategoriesSaga = createHydrateResourceSaga(Resource.CATEGORIES, CategoriesActions);

export function* categoriesSaga(): SagaGenerator<void> {
  yield* watchLatest(CategoriesActions.FETCH, fetchCategoriesSaga);
  yield* watchLatest(CategoriesActions.HYDRATE, hydrateCategoriesSaga);
}

export const fetchCategoryFieldsSaga = createKordaFetchResourceSaga(
  Resource.CATEGORY_FIELDS,
  CategoryFieldsActions,
  { persist: true, transformer: transformCategoryFields },
);

export const hydrateCategoriesFieldsSaga = createHydrateResourceSaga(
  Resource.CATEGORY_FIELDS,
  CategoryFieldsActions,
);

export function* categoryFieldsSaga(): SagaGenerator<void> {
  yield* watchLatest(CategoryFieldsActions.FETCH, fetchCategoryFieldsSaga);
  yield* watchLatest(CategoryFieldsActions.HYDRATE, hydrateCategoriesFieldsSaga);
}

function* transformCategoryFacets(counts: readonly FacetCount[]): SagaGenerator<CategoryFacet[]> {
  const categories = yield* select(selectCategoriesAsDictByExternalID);
  return counts.flatMap(({ value, count }) => {
    const category = categories[value];
    return category ? [{ category, count }] : [];
  });
}

/** Run by the search itself, which hands over its filters. */
export const fetchCategoryFacets = createElasticSearchFetchResourceSaga(
  Resource.CATEGORY_FACETS,
  CategoryFacetsActions,
  { transformer: transformCategoryFacets },
);

const selectFacetsState = selectResourceState(Resource.CATEGORY_FACETS);

/** Drops the counts of an older search. A failure without counts stays in place. */
export function* resetCategoryFacets(): SagaGenerator<void> {
  const facets = yield* select(selectFacetsState);
  const status = facets?.fetch.status;
  if (
    facets?.data?.length ||
    status === ResourceActionStatus.SUCCESS ||
    status === ResourceActionStatus.LOADING
  ) {
    yield* put(resetResource(Resource.CATEGORY_FACETS));
  }
}
