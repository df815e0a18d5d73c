export * from "./PopularSearches";
export * from "./resource";
