export * from "./constants";
export * from "./presets";
export * from "./service";
