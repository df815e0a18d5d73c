export * from "./cards";
export * from "./enhancers";
export * from "./hooks";
export * from "./recycler";
export * from "./selectors";
