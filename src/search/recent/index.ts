export * from "./actions";
export * from "./hooks";
export { RecentSearches, RecentSearchesList } from "./RecentSearches";
export { lastSearchReducer } from "./reducer";
export { lastSearchSaga } from "./sagas";
export * from "./selectors";
export type * from "./types";
