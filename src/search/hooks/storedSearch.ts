import { useCallback, useLayoutEffect } from "react";
import { useDispatch } from "react-redux";
import { useStore } from "src/core";
import type { SearchParams } from "src/domain";
import { selectHasNextPage } from "src/listing/enhancers";
import { MainRoutes, useRouteParams } from "src/navigation";
import {
  selectHits,
  selectIsAwaitingHits,
  selectSearchPageNumber,
  selectSearchSettings,
} from "src/search/engine";
import { refineSearch, searchFromNavigationParams } from "../actions";

export function useRefinedSearch(): (parameters: SearchParams) => void {
  const dispatch = useDispatch();
  return useCallback((parameters) => void dispatch(refineSearch(parameters)), [dispatch]);
}

/** Asks for the next page of the stored search, when there is one and none is under way. */
export function useFetchMoreAds(): () => void {
  const store = useStore();
  return useCallback(() => {
    const state = store.getState();
    if (selectHasNextPage(state) && !selectIsAwaitingHits(state)) {
      store.dispatch(refineSearch({ page: selectSearchPageNumber(state) + 1 }));
    }
  }, [store]);
}

/** Asks again for the page that failed. */
export function useRetrySearch(): () => void {
  const store = useStore();
  return useCallback(() => {
    const state = store.getState();
    const page = selectHits(state).length > 0 ? selectSearchPageNumber(state) + 1 : 1;
    store.dispatch(refineSearch({ page, newAdTimestamp: selectSearchSettings(state).newAdTimestamp }));
  }, [store]);
}

/** Runs the search of the link that opened the screen, before an empty list can be seen. */
export function useRefineSearchFromNavigationParams(): void {
  const dispatch = useDispatch();
  const parameters = useRouteParams(MainRoutes.SEARCH_SCREEN);
  useLayoutEffect(() => {
    if (Object.keys(parameters).length > 0) {
      dispatch(searchFromNavigationParams(parameters));
    }
  }, [dispatch, parameters]);
}
