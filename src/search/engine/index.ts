export { WORDS } from "./backend/body";
export { createKnownSearchBackend } from "./backend/known";
export * from "./constants";
export { SearchConfigError, SearchRequestError, SearchResponseError } from "./errors";
export { mergeFacets } from "./facets";
export { FilterCollection } from "./filters/collection";
export { SearchFilter } from "./filters/filter";
export * from "./filters/kinds";
export type { SerializedFilter, SerializedFilterCollection } from "./filters/types";
export { SearchJob } from "./job";
export { isCondition, transformFilterCollectionToSearchParams } from "./params";
export { SearchService } from "./service";
export * from "./sortOptions";
export * from "./store/actions";
export * from "./store/currentSearch";
export * from "./store/hooks";
export { createSearchMiddleware, storeSearchResultsMiddleware } from "./store/middleware";
export { initialSearchState, searchReducer } from "./store/reducer";
export * from "./store/selectors";
export {
  clear,
  fetch,
  fetchStandalone,
  init,
  isFetchRequired,
  refine,
  removeFilter,
  search,
  setEnabled,
  setIndexAndFetch,
} from "./store/thunks";
export type * from "./types";
