export {
  selectFormattedAdExtraFields,
  useAdCategory,
  useAdCategoryID,
  useFormattedAdExtraFields,
} from "./extraFields";
export {
  displayValueOf,
  findFormattedValue,
  useAdPrice,
  useAdPriceExtraInfo,
  useSecondaryPriceLabel,
} from "./prices";
export { useSearchResults, useShouldShowFullScreenCard } from "./searchResults";
export { useAdDetailsBackAction } from "./useAdDetailsBackAction";
export { useFeaturedBusinessWait } from "./useFeaturedBusinessWait";
export { useLeaveSearchScreenAction } from "./useLeaveSearchScreenAction";
export { useTrackAdGallery } from "./useTrackAdGallery";
