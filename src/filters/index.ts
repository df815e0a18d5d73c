export { appendOrRemoveChoice } from "src/generic";
export { SelectedFilters } from "./chips/SelectedFilters";
export { useFilteredChoices, useHierarchicalFilterDisplayValue } from "./choices";
export { FacetedChoiceItem } from "./components/FacetedChoiceItem";
export { FilterChip } from "./components/FilterChip";
export { FilterChipIcon } from "./components/FilterChipIcon";
export { FilterContainer } from "./components/FilterContainer";
export { FiltersButton as OpenFiltersButton } from "./components/FiltersButton";
export { RemovableChip } from "./components/RemovableChip";
export * from "./constants";
export { CategoryFilter } from "./controls/CategoryFilter";
export { SingleChoiceFilter } from "./controls/choiceFilters";
export { ExpandYourSearch, ExpandYourSearchFooter } from "./controls/ExpandYourSearch";
export { Filter } from "./controls/Filter";
export { FiltersContent } from "./controls/FiltersContent";
export { LocationGroupFilter, LocationRadiusFilter, LocationsFilter } from "./controls/locationFilters";
export { RangeFilter } from "./controls/RangeFilter";
export {
  ConditionFilter,
  PropertyOwnershipFilter,
  SegmentedChoiceFilter as SegementedChoiceFilter,
} from "./controls/segmentedFilters";
export {
  useActiveCategoryHierarchy,
  useCategoryFilterValue,
  useExistingCategoryFieldFilterValue,
  useExistingFilterValue,
  useLocationFilterValue,
  useLocationRadiusFilterValue,
} from "./state";
