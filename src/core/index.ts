export * from "./config";
export * from "./constants";
export * from "./errors";
export * from "./i18n";
export * from "./lists";
export * from "./storage";
