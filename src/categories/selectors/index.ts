export * from "./facets";
export * from "./fields";
export * from "./tree";
