export * from "./builders";
export { resetToScreenAction, rewriteUpTo } from "./rewrite";
