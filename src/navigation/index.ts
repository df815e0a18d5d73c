export * from "./constants";
export * from "./presets";
export { navigationResetToLogin } from "./resetToLogin";
export * from "./service";
export * from "./stackActions";
