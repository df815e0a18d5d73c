import { loadResource, ResourceFetchReason, resetResource } from "src/api";
import { fetchCategoryFacets, resetCategoryFacets, selectCategoryFacetsParams } from "src/categories";
import { FilterValues, Resource, select } from "src/core";
import { type Category, CategoryUtils, type Location } from "src/domain";
import { FilterCollection, FilterKeys, selectAskedFilters } from "src/search/engine";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import type { IsCurrent } from "./currentSearch";

const textOf = (filters: FilterCollection) => filters.getFilterValue<string>(FilterKeys.QUERY);
const placeOf = (filters: FilterCollection) =>
  filters.getFilterValue<Location>(FilterValues.location)?.externalID;

/** What the tabs above the results were counted for; those of another text go, and with them their offline retry. */
function* keepTabsOfText(text: string | undefined): SagaGenerator<FilterCollection | undefined> {
  const params = yield* select(selectCategoryFacetsParams);
  const counted = params ? new FilterCollection(params.filters) : undefined;
  if (counted && textOf(counted) !== text) {
    yield* put(resetResource(Resource.CATEGORY_FACETS));
    return undefined;
  }
  return counted;
}

/**
 * Counts in which categories a free text is found, unless the search only moves between them. A search without a
 * category gets the one with the most ads as an answer, and narrows itself to it.
 */
export function* countCategoriesOfText(
  filters: FilterCollection,
  previous: FilterCollection,
  isCurrent: IsCurrent,
): SagaGenerator<Category | undefined> {
  const text = textOf(filters);
  const counted = (yield* keepTabsOfText(text)) ?? previous;
  const hasCategory = filters.getFilter(FilterValues.category) !== undefined;
  if (!text || (hasCategory && placeOf(counted) === placeOf(filters))) {
    return undefined;
  }
  const asked = yield* select(selectAskedFilters, filters);
  const facets = yield* call(
    fetchCategoryFacets,
    loadResource(Resource.CATEGORY_FACETS, ResourceFetchReason.BACKGROUND_REFRESH, {
      filters: asked.remove(FilterValues.category).serialize(),
    }),
  );
  // An overtaken search gets no answer either, but by then the tabs are those of the newer one.
  if (!facets && isCurrent()) {
    yield* resetCategoryFacets();
  }
  return hasCategory
    ? undefined
    : facets?.find(({ category }) => !CategoryUtils.hasChildren(category))?.category;
}
