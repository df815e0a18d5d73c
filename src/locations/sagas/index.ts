export * from "./lists";
export * from "./lookups";
export * from "./position";
