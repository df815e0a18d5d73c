export * from "./facets";
export * from "./fields";
export * from "./tree";
export { flattenCategoryFields } from "../fields/flatten";
