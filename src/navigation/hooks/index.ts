export * from "./ads";
export * from "./posting";
export * from "./routes";
export * from "./search";
export * from "./signIn";
export * from "./webPages";
