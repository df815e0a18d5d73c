export * from "./ads";
export * from "./posting";
export * from "./routes";
export * from "./search";
export * from "./signIn";
export { useOpener } from "./useOpener";
export { useRouteParams } from "./useRouteParams";
export * from "./webPages";
