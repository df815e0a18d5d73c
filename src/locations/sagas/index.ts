export * from "./lists";
export * from "./lookups";
export * from "./position";
export * from "./validLocation";
