export { ExtraFieldsSection } from "./ExtraFieldsSection";
export { LocationSearchInput, MainFiltersSection, PropertySubtypeFilter } from "./mainFilters";
export { RealEstateAgencyFilters } from "./RealEstateAgencyFilters";
