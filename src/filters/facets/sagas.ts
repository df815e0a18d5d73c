import { selectCategoryHierarchy, selectFlatCategoryFieldsForFilters } from "src/categories";
import {
  computeIndexName,
  EMPTY_ARRAY,
  EMPTY_OBJECT,
  ErrorTracker,
  FilterValues,
  getI18n,
  select,
} from "src/core";
import type { Category } from "src/domain";
import {
  beginFacetsFetch,
  type FacetRequest,
  type FilterCollection,
  getFilterCollection,
  requireSearchBackend,
  type SearchFacets,
  SearchJob,
  SearchService,
  selectAskedFilters,
  selectSearchFacets,
  selectSearchFetchCount,
  setFacets,
} from "src/search/engine";
import { call, delay, put, type SagaGenerator } from "typed-redux-saga";
import { createCategoryFieldsFacets, createCategoryHierarchyFacets } from "./requests";

/** Counts without results. A failure is reported and counts nothing. */
export function* fetchFacetsSaga(
  indexName: string,
  filters: FilterCollection,
  facets: readonly FacetRequest[],
): SagaGenerator<SearchFacets> {
  try {
    const backend = yield* select(requireSearchBackend);
    const service = new SearchService({ backend, labelRequests: true });
    const job = new SearchJob(indexName, filters, {
      exhaustiveNbHits: false,
      hitsPerPage: 1,
      maxValuesPerFacet: 1000,
      facets,
    });
    const response = yield* call(() => service.fetchJob(job));
    return response.facets ?? EMPTY_OBJECT;
  } catch (error) {
    ErrorTracker.captureException(error);
    return EMPTY_OBJECT;
  }
}

function* fetchFacetsOfCategory(category: Category, filters: FilterCollection): SagaGenerator<SearchFacets> {
  const fields = yield* select(selectFlatCategoryFieldsForFilters, { categoryID: category.id });
  const hierarchy = yield* select(selectCategoryHierarchy, category.id);
  const facets = yield* fetchFacetsSaga(
    computeIndexName(getI18n().language).ads,
    yield* select(selectAskedFilters, filters),
    [...createCategoryFieldsFacets(fields), ...createCategoryHierarchyFacets(hierarchy ?? EMPTY_ARRAY)],
  );
  // A cluster names no value that has no ads, but the filters screen tells "0 results" from an unknown number.
  const total = `category.lvl${category.level}.externalID`;
  return facets[total]?.length === 0
    ? { ...facets, [total]: [{ value: category.externalID, count: 0 }] }
    : facets;
}

/**
 * Counts the ads for each choice in the filters' category. Without a category the counts stay as they are; they are stored
 * all the same, as that ends the loading which the caller has begun.
 */
export function* fetchFacets(filters: FilterCollection): SagaGenerator<void> {
  const fetchCount = yield* select(selectSearchFetchCount);
  const category = filters.getFilterValue<Category>(FilterValues.category);
  const facets = category
    ? yield* fetchFacetsOfCategory(category, filters)
    : yield* select(selectSearchFacets);
  yield* put(setFacets(facets, fetchCount));
}

export function* fetchFilterFacets(): SagaGenerator<void> {
  yield* fetchFacets(yield* select(getFilterCollection));
}

/** Shows the counts as loading and fetches them after the pause, unless a newer change or a search has begun by then. */
export function* reloadFacets(filters: FilterCollection, pause = 0): SagaGenerator<void> {
  yield* put(beginFacetsFetch());
  const fetchCount = yield* select(selectSearchFetchCount);
  if (pause > 0) {
    yield* delay(pause);
  }
  if (fetchCount === (yield* select(selectSearchFetchCount))) {
    yield* fetchFacets(filters);
  }
}
