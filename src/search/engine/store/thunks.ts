import isEqual from "fast-deep-equal";
import type { UnknownAction } from "redux";
import type { ThunkAction, ThunkDispatch } from "redux-thunk";
import type { LiteAd } from "src/domain";
import { FilterKeys, SearchActions } from "../constants";
import { SearchConfigError } from "../errors";
import { FilterCollection } from "../filters/collection";
import type { SearchFilter } from "../filters/filter";
import { ExactFilter } from "../filters/kinds";
import { SearchJob } from "../job";
import { SearchService } from "../service";
import type { SearchResponse, SearchRootState, SearchSettings } from "../types";
import { beginFetch, failFetch, setContent, setFilters, setIndex } from "./actions";
import {
  requireSearchBackend,
  selectSearchIndexName,
  selectSearchSettings,
  selectSearchSortOption,
  selectSerializedSearchFilters,
} from "./selectors";

export type SearchDispatch = ThunkDispatch<SearchRootState, unknown, UnknownAction>;
type Thunk<Result> = ThunkAction<Result, SearchRootState, unknown, UnknownAction>;
type FetchResult = Promise<SearchResponse<LiteAd> | undefined>;

const FIRST_PAGE = 1;

const readFilters = (state: SearchRootState) => new FilterCollection(selectSerializedSearchFilters(state));
const toFirstPage = () => new ExactFilter({ attribute: FilterKeys.PAGE, value: FIRST_PAGE });

/** Runs a search on the stored index without touching the stored results. */
export function fetchStandalone(
  filters: FilterCollection,
  options: SearchSettings = {},
): Thunk<Promise<SearchResponse<LiteAd>>> {
  return (_dispatch, getState) => {
    const state = getState();
    const indexName = selectSearchIndexName(state);
    if (!indexName) {
      throw new SearchConfigError("No index name configured");
    }
    const backend = requireSearchBackend(state);
    const job = new SearchJob(indexName, filters, { ...selectSearchSettings(state), ...options });
    return new SearchService({ backend }).fetchJob<LiteAd>(job);
  };
}

function fetchAndStore(filters: FilterCollection): Thunk<FetchResult> {
  return async (dispatch) => {
    dispatch(beginFetch());
    try {
      const response = await dispatch(fetchStandalone(filters));
      dispatch(setContent(response));
      return response;
    } catch (error) {
      dispatch(failFetch());
      throw error;
    }
  };
}

/** Fetches the results of the stored filters. */
export function fetch(): Thunk<FetchResult> {
  return async (dispatch, getState) =>
    selectSearchSettings(getState()).enabled === true
      ? dispatch(fetchAndStore(readFilters(getState())))
      : undefined;
}

/** Whether what the step dispatches changes the search, or there are no results yet; counts alone are none. */
export function isFetchRequired(getState: () => SearchRootState, step: () => void): boolean {
  const read = () => [selectSerializedSearchFilters(getState()), selectSearchSortOption(getState())];
  const before = read();
  step();
  return !isEqual(before, read()) || !getState().algolia.content?.hits;
}

export function search(filters: FilterCollection, indexName: string | null = null): Thunk<FetchResult> {
  return async (dispatch, getState) => {
    const required = isFetchRequired(getState, () => {
      dispatch({
        type: SearchActions.SEARCH,
        filters,
        indexName: indexName ?? selectSearchIndexName(getState()),
      });
    });
    return required ? dispatch(fetch()) : undefined;
  };
}

/** Adds the filter and returns to the first page, unless the filter itself sets the page. */
export function refine(filter: SearchFilter): Thunk<FetchResult> {
  return async (dispatch, getState) => {
    const required = isFetchRequired(getState, () => {
      const filters = readFilters(getState()).refine(toFirstPage()).refine(filter);
      dispatch({ type: SearchActions.SEARCH, filters });
    });
    return required ? dispatch(fetch()) : undefined;
  };
}

/** Drops all filters but those of these keys. */
export function clear(keys: readonly string[] = []): Thunk<FetchResult> {
  return (dispatch, getState) => {
    const kept = readFilters(getState()).subset(keys);
    dispatch({ type: SearchActions.CLEAR });
    return dispatch(search(kept));
  };
}

export function removeFilter(key: string, shouldSearch = true): Thunk<FetchResult | UnknownAction> {
  return (dispatch, getState) => {
    const filters = readFilters(getState()).remove(key);
    dispatch({ type: SearchActions.REMOVE_FILTER });
    return shouldSearch ? dispatch(search(filters)) : dispatch(setFilters(filters));
  };
}

export function setIndexAndFetch(indexName: string): Thunk<FetchResult> {
  return (dispatch, getState) => {
    const { appId, apiKey } = getState().algolia;
    dispatch(setFilters(readFilters(getState()).refine(toFirstPage())));
    dispatch(setIndex(indexName));
    dispatch({ type: SearchActions.INIT, appId, apiKey, indexName });
    return dispatch(fetch());
  };
}

export function setEnabled(enabled: boolean): Thunk<Promise<void>> {
  return async (dispatch, getState) => {
    const state = getState();
    if (selectSearchSettings(state).enabled === enabled) {
      return;
    }
    dispatch({ type: SearchActions.SET_ENABLED, enabled });
    if (enabled) {
      await dispatch(fetchAndStore(readFilters(state)));
    }
  };
}

export function init(appId: string, apiKey: string, indexName: string): Thunk<void> {
  return (dispatch) => {
    dispatch({ type: SearchActions.INIT, appId, apiKey, indexName });
    dispatch(setFilters(new FilterCollection()));
  };
}
