export { describePriceRange } from "../rangeTexts";
export { correctFilterTypeValue, toChosenValues, toRange } from "../values";
export * from "./build";
export * from "./collection";
export * from "./heldCopies";
export { HierarchicalFieldActionChannel, handleHierarchicalFieldFlow } from "./hierarchicalFlow";
export * from "./hooks";
export * from "./sagas";
