export * from "./ads";
export * from "./business";
export * from "./categories";
export * from "./delivery";
export * from "./files";
export * from "./packages";
export * from "./users";
export type { ValueOf } from "./valueOf";
