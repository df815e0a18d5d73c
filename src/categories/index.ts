export * from "./actions";
export * from "./constants";
export { flattenCategoryFieldChoices, flattenCategoryFields, getParentField } from "./fields/flatten";
export { formatExtraFields } from "./fields/formatExtraFields";
export * from "./hooks";
export * from "./reducer";
export * from "./sagas";
export * from "./selectors";
export type * from "./types";
