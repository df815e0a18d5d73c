export * from "./hooks";
export * from "./reducer";
export * from "./sagas";
export * from "./selectors";
export * from "./withoutAgency";
