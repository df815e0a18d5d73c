export { flattenCategoryFields } from "../fields/flatten";
export * from "./facets";
export * from "./fields";
export * from "./keyed";
export * from "./tree";
