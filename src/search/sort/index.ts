export * from "./actions";
export { SortButton } from "./SortButton";
export { SortOptionsList, useSortOptions } from "./SortOptionsList";
export { sortOptionSagas } from "./sagas";
