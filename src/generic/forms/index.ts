export * from "./billing";
export { ChoiceDropdown, type ChoiceDropdownProps } from "./ChoiceDropdown";
export * from "./categoryFields";
export * from "./core";
export * from "./fields";
export { LocationAutoCompleteInput, type NamedLocation } from "./LocationAutoCompleteInput";
export type { CategoryFieldFormatters } from "./rules";
export type * from "./types";
