export { FacetedChoiceItem, type FacetedChoiceItemProps } from "./components/FacetedChoiceItem";
export { FilterChip, type FilterChipProps } from "./components/FilterChip";
export * from "./constants";
