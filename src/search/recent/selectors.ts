import { createSelector } from "reselect";
import { FilterValues, type RootState } from "src/core";
import { type Category, CategoryUtils } from "src/domain";
import { FilterCollection, transformFilterCollectionToSearchParams } from "src/search/engine";
import type { LastSearchFilters } from "./types";

const createCollectionsSelector = (list: keyof LastSearchFilters) =>
  createSelector([(state: RootState) => state.lastSearchFilters.data?.[list]], (searches = []) =>
    searches.map((search) => new FilterCollection(search)),
  );

export const selectFreeTextFilterCollections = createCollectionsSelector("freeTextSearches");
export const selectSearchHistoryFilterCollections = createCollectionsSelector("searchHistory");

const toParams = (filters?: FilterCollection) => filters && transformFilterCollectionToSearchParams(filters);

export const selectLastFreeTextSearches = createSelector([selectFreeTextFilterCollections], (searches) =>
  searches.map(transformFilterCollectionToSearchParams),
);

export const selectLastSearchParams = createSelector([selectSearchHistoryFilterCollections], ([newest]) =>
  toParams(newest),
);

export const selectLastPropertySearch = (state: RootState): FilterCollection | undefined =>
  selectSearchHistoryFilterCollections(state).find((filters) =>
    CategoryUtils.isOfPropertySubtype(filters.getFilterValue<Category>(FilterValues.category)),
  );

export const selectLastPropertySearchParams = createSelector([selectLastPropertySearch], toParams);
