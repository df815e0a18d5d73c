export * from "./constants";
export * from "./hooks";
export * from "./selectors";
export type * from "./types";
