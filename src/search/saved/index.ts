export * from "./actions";
export { SavedSearchesList } from "./components/SavedSearchesList";
export { SaveSearchButton } from "./components/SaveSearchButton";
export { savedSearchesReducer } from "./reducer";
export { savedSearchesSaga } from "./sagas";
export * from "./selectors";
export type * from "./types";
export { useSaveSearch } from "./useSaveSearch";
