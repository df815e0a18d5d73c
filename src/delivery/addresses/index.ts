export * from "./actions";
export * from "./hooks";
export * from "./places";
export * from "./reducer";
export * from "./sagas";
export * from "./selectors";
