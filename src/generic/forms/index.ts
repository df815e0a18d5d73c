export * from "./categoryFields";
export * from "./core";
export * from "./fields";
export type { CategoryFieldFormatters } from "./rules";
export type * from "./types";
