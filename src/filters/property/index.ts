export { ExtraFieldsSection } from "./ExtraFieldsSection";
export { FilterBox } from "./FilterBox";
export { LocationSearchInput, MainFiltersSection, PropertySubtypeFilter } from "./mainFilters";
export { RealEstateAgencyFilters } from "./RealEstateAgencyFilters";
