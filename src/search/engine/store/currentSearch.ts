import { createSelector } from "reselect";
import { FilterValues } from "src/core";
import { AdProduct, CategoryConstants, type SearchParams } from "src/domain";
import { FilterKeys } from "../constants";
import type { FilterCollection } from "../filters/collection";
import { replacePriceTypes } from "../filters/priceTypes";
import { transformFilterCollectionToSearchParams } from "../params";
import type { SearchFacets, SearchRootState } from "../types";
import { getFilterCollection, selectSearchFacets, selectSearchSortOption } from "./selectors";

/**
 * The conditions that each ad of a search must meet, by default of the stored one. Its results and all the counts beside
 * them start from these.
 */
export const selectAskedFilters = (
  state: SearchRootState,
  filters: FilterCollection = getFilterCollection(state),
): FilterCollection => replacePriceTypes(filters, selectSearchSortOption(state)).remove(FilterKeys.PAGE);

/** What the stored search looks for, in the app's own terms. */
export const selectCurrentSearchParams = createSelector(
  [getFilterCollection, selectSearchSortOption],
  (filters, sortOption): SearchParams => ({
    ...transformFilterCollectionToSearchParams(filters),
    sortOption,
  }),
);

export const selectSearchKeyword = (state: SearchRootState): string | undefined =>
  selectCurrentSearchParams(state).freeTextQuery || undefined;

export const selectCurrentCategoryID = (state: SearchRootState): number =>
  selectCurrentSearchParams(state).category?.id ?? CategoryConstants.ALL_CATEGORIES_ID;

const countFeatured = (facets: SearchFacets, attribute: string) =>
  facets[attribute]?.find(({ value }) => value === AdProduct.FEATURED)?.count ?? 0;

export const selectFeaturedAdsCount = createSelector([selectSearchFacets], (facets) => ({
  featuredCount: countFeatured(facets, FilterValues.product),
  totalFeaturedCount: countFeatured(facets, FilterValues.totalProductCount),
}));
