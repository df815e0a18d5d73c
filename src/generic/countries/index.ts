export { CountriesList } from "./CountriesList";
export { CountryPicker } from "./CountryPicker";
export { Countries, type Country } from "./countries";
export { containsPhoneNumber, isPhoneNumberValid, parsePhoneNumber } from "./phoneNumbers";
export { useCountryPicker } from "./useCountryPicker";
