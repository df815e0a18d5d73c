export { flattenCategoryFields } from "../fields/flatten";
export * from "./facets";
export * from "./fields";
export * from "./tree";
export * from "./keyed";
