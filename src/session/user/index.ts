export * from "./constants";
export * from "./hooks";
export { getOwnName } from "./ownName";
export * from "./selectors";
export type * from "./types";
export * from "./unsent";
