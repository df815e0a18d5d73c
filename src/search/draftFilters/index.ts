export * from "./channel";
export * from "./hooks";
export * from "./sagas";
