export * from "./actions";
export * from "./cart";
export * from "./constants";
export * from "./currency";
export * from "./offers";
export * from "./orders";
export type * from "./types";
export * from "./wallet";
