export * from "./categoryField";
export * from "./choices";
export * from "./passwords";
export * from "./texts";
