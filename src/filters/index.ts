export { useFilteredChoices, useHierarchicalFilterDisplayValue } from "./choices";
export { FacetedChoiceItem, type FacetedChoiceItemProps } from "./components/FacetedChoiceItem";
export { FilterChip, type FilterChipProps } from "./components/FilterChip";
export { FilterContainer, type FilterContainerProps } from "./components/FilterContainer";
export * from "./constants";
