import type { Dispatch, Middleware, MiddlewareAPI, UnknownAction } from "redux";
import { SearchActions } from "../constants";
import type { FilterCollection } from "../filters/collection";
import type { SearchRootState } from "../types";

type Store = MiddlewareAPI<Dispatch, SearchRootState>;

/** Decides which filters the store gets; given null where an action carries none of its own. */
type FiltersProcessor = (
  filters: FilterCollection | null,
  dispatch: Store["dispatch"],
  getState: Store["getState"],
) => FilterCollection;

const WITHOUT_OWN_FILTERS: readonly unknown[] = [SearchActions.INIT, SearchActions.CLEAR];

export function createSearchMiddleware(processFilters: FiltersProcessor): Middleware {
  return ({ dispatch, getState }) =>
    (next) =>
    (unknownAction) => {
      const action = unknownAction as UnknownAction;
      const isSearch = action.type === SearchActions.SEARCH;
      if (!isSearch && !WITHOUT_OWN_FILTERS.includes(action.type)) {
        return next(action);
      }
      const filters = isSearch ? (action.filters as FilterCollection) : null;
      return next({ ...action, filters: processFilters(filters, dispatch, getState) });
    };
}

/** Shows the handler every result before it is stored. */
export function storeSearchResultsMiddleware(
  handle: (action: UnknownAction, dispatch: Store["dispatch"], getState: Store["getState"]) => void,
): Middleware {
  return ({ dispatch, getState }) =>
    (next) =>
    (unknownAction) => {
      const action = unknownAction as UnknownAction;
      if (action.type === SearchActions.STORE_RESULTS) {
        handle(action, dispatch, getState);
      }
      return next(action);
    };
}
