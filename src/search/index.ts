export * from "./actions";
export * from "./constants";
export * from "./draftFilters";
export * from "./hooks";
export {
  navigateToSearchSaga,
  searchSagaRoot as searchSaga,
  searchServiceSaga,
  startSearchFlowBasedOnCategory,
} from "./sagas";
export * from "./selectors";
export {
  addRandomSeedToSettings,
  createDefaultAdSearchSettings,
  createPromotedSlots,
  createRandomSeed,
  isFirstPage,
} from "./settings";
export type * from "./types";
