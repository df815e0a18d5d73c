/* Hooks that follow navigation focus or scrolling come from "src/core/screen". */
export * from "./config";
export * from "./constants";
export * from "./device";
export * from "./errors";
export * from "./files";
export * from "./format";
export * from "./i18n";
export * from "./images";
export * from "./lists";
export * from "./state";
export * from "./storage";
export * from "./text";
export * from "./timers";
