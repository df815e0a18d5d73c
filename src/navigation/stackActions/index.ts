export * from "./builders";
export { resetToScreenAction } from "./rewrite";
