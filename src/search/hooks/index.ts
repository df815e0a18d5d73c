export * from "./enhancers";
export * from "./fetchJob";
export * from "./storedSearch";
export * from "./useReduxlessSearch";
