export { getEditionSettings } from "./editionSettings";
export { createDefaultAdSearchSettings, createPromotedSlots } from "./layouts";
export { computeSearchPageType, placesLocationInSlots } from "./pageType";
export { AD_LIST_SETTINGS, addRandomSeedToSettings, computeSearchSettings } from "./searchSettings";
export { createRandomSeed, isFirstPage } from "./seed";
