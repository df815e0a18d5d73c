export { CountriesList, type CountriesListProps } from "./CountriesList";
export { CountryPicker, type CountryPickerProps } from "./CountryPicker";
export { Countries, type Country } from "./countries";
export { containsPhoneNumber, isPhoneNumberValid, parsePhoneNumber } from "./phoneNumbers";
export { useCountryPicker } from "./useCountryPicker";
