export {
  getBannerPosition,
  insertDFPEnhancer,
  insertDFPsIntoArray,
  insertInterscrollerEnhancer,
  mapAdsPostion,
} from "./displayAds";
export { splitNormalAdsAndFallbackAds } from "./fallbackAds";
export { useEnhancedHits, useEnhancedReduxlessHits, useLocalHiddenAdsEnhancer } from "./hooks";
export { insertExpandYourSearchElement, insertPlaceholdersEnhancer } from "./listEnd";
export { isAdRow } from "./rows";
export {
  filterDuplicateResultsByUniquePerSlot,
  insertInitialElementsEnhancer,
  insertProductSectionHeader,
  splitFeaturedAndNormalAds,
} from "./sections";
export { selectHasNextPage } from "./selectors";
export type * from "./types";
export {
  setFullScreenViewTypeEnhancer,
  setHorizontalViewTypeEnhancer,
  setHorizontalViewTypeForAd,
  setVerticalViewTypeEnhancer,
  setViewTypeEnhancer,
} from "./viewTypes";
