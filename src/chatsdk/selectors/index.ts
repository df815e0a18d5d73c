export * from "./connection";
export * from "./lookups";
export * from "./members";
export * from "./messages";
export * from "./rooms";
