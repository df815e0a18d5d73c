export { useSearchFacetCount } from "./hooks";
export {
  createAgenciesFacets,
  createCategoryFieldsFacets,
  createFeaturedFacetingConfig,
  createLocationHierarchyFacetingConfig,
} from "./requests";
export { fetchFacets, fetchFacetsSaga, fetchFilterFacets } from "./sagas";
export { selectFacetsGrouppedByChoiceValue } from "./selectors";
