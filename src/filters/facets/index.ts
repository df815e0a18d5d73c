export { useSearchFacetCount } from "./hooks";
export {
  createAgenciesFacets,
  createCategoryFieldsFacets,
  createFeaturedFacetingConfig,
  createLocationHierarchyFacetingConfig,
} from "./requests";
export { fetchFacets, fetchFacetsSaga, fetchFilterFacets, reloadFacets } from "./sagas";
export { selectFacetsGrouppedByChoiceValue } from "./selectors";
