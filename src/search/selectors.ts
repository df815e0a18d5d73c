import { createSelector, lruMemoize } from "reselect";
import { FilterCollection, getFilterCollection } from "src/search/engine";

const isSameCollection = (one: unknown, other: unknown): boolean =>
  one instanceof FilterCollection && other instanceof FilterCollection ? one.equals(other) : one === other;

/** The stored filters without some keys, the same object as long as the rest stays equal. */
export const createCachedFiltersSelector = (excludedKeys: readonly string[]) =>
  createSelector([getFilterCollection], (filters) => filters.copy(excludedKeys), {
    memoize: lruMemoize,
    memoizeOptions: { resultEqualityCheck: isSameCollection },
  });
