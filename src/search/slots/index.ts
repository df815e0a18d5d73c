export {
  createRandomEliteAndFeaturedFirstSlottingConfig,
  createRandomFeaturedFirstSlottingConfig,
  createSearchSlottingConfig,
} from "./eliteAndFeaturedFirst";
export { promoteOnlyExactMatches } from "./exactMatches";
export {
  createCircleFilters,
  createLocationExclusionFilter,
  createLocationFilter,
  createProductFilter,
  getCoordinatesFromFilters,
  ProductType,
} from "./filters";
export { createPaidFirstWithFallbackSlottingConfig } from "./paidFirst";
export { DEFAULT_SLOT_RADII, getFallbackSlotRadii, getPaidFirstSlotRadii, getSlotRadii } from "./radii";
export { createRandomEliteSort, createRandomFeaturedSort, paidFirstSort } from "./sorts";
export { createFreeTextSuggestionsOptions, createLocationSuggestionsOptions } from "./suggestionOptions";
export {
  type Suggestions,
  useCompletionSearch,
  useElasticSuggestions,
} from "./suggestions";
export type { ElasticSuggestionsOptions, SuggestedCompletionsOptions } from "./suggestionTypes";
