/*
 * Gives components access to the stored search: one group of hooks reads through selectors, the
 * other returns callbacks that dispatch. The refining hooks go through `useRefineSearchFilter`,
 * which puts a changed copy of the filters into the store and fetches nothing. `useSearch` hands a
 * whole collection to the `search` thunk instead. The callbacks are memoized, so they can be
 * passed on as props or listed as dependencies.
 */
import { useCallback, useMemo } from "react";
import { useDispatch } from "react-redux";
import { EMPTY_ARRAY, useSelector, useStore } from "src/core";
import { FilterKeys } from "../constants";
import type { FilterCollection } from "../filters/collection";
import type { SearchFilter } from "../filters/filter";
import { PageFilter, QueryFilter } from "../filters/kinds";
import type { FacetCount } from "../types";
import { setFilters } from "./actions";
import { selectCurrentSearchParams, selectFeaturedAdsCount } from "./currentSearch";
import {
  getFilterCollection,
  selectHits,
  selectIsTotalSearchHitCountExhaustive,
  selectSearchFacets,
  selectSearchLoadingState,
  selectSearchMaxPageAllowedOption,
  selectSearchPageNumber,
  selectSearchSortOption,
  selectTotalSearchHitCount,
  selectTotalSearchPageCount,
} from "./selectors";
import { clear, removeFilter, type SearchDispatch, search } from "./thunks";

/** A kind of filter as its class. */
interface FilterKind<Filter extends SearchFilter> {
  /**
   * Compared with the `typeName` of a filter, so a kind is recognised by name and not by
   * `instanceof`.
   */
  readonly TYPE_NAME: string;
  /**
   * `never` lets classes with any constructor options match; in return nothing can be constructed
   * through this type.
   */
  new (options: never): Filter;
}

/**
 * Typed for thunks, which the plain `Dispatch` of Redux does not accept.
 */
const useSearchDispatch = () => useDispatch<SearchDispatch>();

export const useSearchFilterCollection = () => useSelector(getFilterCollection);

export const useSearchFilter = (key: string) => useSearchFilterCollection().getFilter(key);

/** Null when another kind of filter stands under the key. */
export function useSearchFilterOfType<Filter extends SearchFilter>(
  kind: FilterKind<Filter>,
  key: string,
): Filter | null | undefined {
  const filter = useSearchFilter(key);
  // A missing filter is passed on as it is, so the caller can tell it from one of another kind,
  // which gives null, if it is undefined.
  return filter && (filter.typeName === kind.TYPE_NAME ? (filter as Filter) : null);
}

export const useSearchFilterValue = <Value>(key: string, fallback?: Value): Value | undefined =>
  useSearchFilterCollection().getFilterValue<Value | undefined>(key, fallback);

export function useSearchFilterValueOfType<Filter extends SearchFilter>(
  kind: FilterKind<Filter>,
  key: string,
  fallback: Filter["value"] | null = null,
): Filter["value"] | null {
  const filter = useSearchFilterOfType(kind, key);
  // Tests the filter, not its value, so a stored 0 or empty text is returned and does not give way
  // to `fallback`. A filter of another kind does.
  return filter ? filter.value : fallback;
}

/** Stores the filter without fetching; the page stays. */
export function useRefineSearchFilter(): (filter: SearchFilter) => void {
  const dispatch = useSearchDispatch();
  const store = useStore();
  return useCallback(
    (filter) => {
      // Reads the state when called, not when rendered: two calls in a row build on each other,
      // and the callback need not change with the filters. The copy keeps the collection in the
      // store untouched.
      dispatch(setFilters(getFilterCollection(store.getState()).copy().refine(filter)));
    },
    [dispatch, store],
  );
}

export function useRemoveSearchFilter(): (key: string) => void {
  const dispatch = useSearchDispatch();
  // `void` drops what the dispatch returns, so callers get nothing to wait for.
  return useCallback((key) => void dispatch(removeFilter(key, false)), [dispatch]);
}

export function useRefineSearchQuery(): (text: string) => void {
  const refineFilter = useRefineSearchFilter();
  return useCallback((value) => refineFilter(new QueryFilter({ value })), [refineFilter]);
}

export function useRefineSearchPageNumber(): (page: number) => void {
  const refineFilter = useRefineSearchFilter();
  return useCallback((value) => refineFilter(new PageFilter({ value })), [refineFilter]);
}

export const useSearchSortOption = () => useSelector(selectSearchSortOption);

export function useClearSearch() {
  const dispatch = useSearchDispatch();
  return useCallback((keys: readonly string[] = []) => dispatch(clear(keys)), [dispatch]);
}

export function useSearch() {
  const dispatch = useSearchDispatch();
  return useCallback((filters: FilterCollection) => dispatch(search(filters)), [dispatch]);
}

export const useSearchHits = () => useSelector(selectHits);
export const useSearchFacets = () => useSelector(selectSearchFacets);

/**
 * The shared empty array keeps the result the same between renders while the attribute has no
 * counts; a new `[]` would set off effects that depend on it.
 */
export const useSearchFacetValues = (attribute: string): readonly FacetCount[] =>
  useSearchFacets()[attribute] ?? EMPTY_ARRAY;

export const useTotalSearchHitCount = (): [count: number, isExact: boolean] => [
  useSelector(selectTotalSearchHitCount),
  useSelector(selectIsTotalSearchHitCountExhaustive),
];

/**
 * There is no flag for pages: the count is as exact as the number of hits.
 */
export const useTotalSearchPageCount = (): [count: number, isExact: boolean] => [
  useSelector(selectTotalSearchPageCount),
  useSelector(selectIsTotalSearchHitCountExhaustive),
];

export function useSearchPagination(): [page: number, next: number | null, previous: number | null] {
  const page = useSelector(selectSearchPageNumber);
  const pageCount = useSelector(selectTotalSearchPageCount);
  const maxPage = useSelector(selectSearchMaxPageAllowedOption);
  // Memoized because a new tuple on each render would look like a change to whoever depends on it.
  return useMemo(() => {
    // The lower limit wins: on page 3 of 10 with `maxPage` 3, 4 <= 3 fails and `next` is null.
    // Without a `maxPage` the page count alone decides.
    const hasNext = page + 1 <= Math.min(pageCount, maxPage ?? pageCount);
    return [page, hasNext ? page + 1 : null, page > 1 ? page - 1 : null];
  }, [page, pageCount, maxPage]);
}

export const useSearchLoadingState = () => useSelector(selectSearchLoadingState);

export const useCurrentSearchParams = () => useSelector(selectCurrentSearchParams);
/**
 * A search without a page filter is on page 1.
 */
export const useSearchPage = () => useSearchFilterValue<number>(FilterKeys.PAGE) ?? 1;
/**
 * Both featured counts come from one memoized object, which is rebuilt only when the facets
 * change.
 */
export const useFeaturedAdsCount = () => useSelector(selectFeaturedAdsCount).featuredCount;
export const useTotalFeaturedAdsCount = () => useSelector(selectFeaturedAdsCount).totalFeaturedCount;
