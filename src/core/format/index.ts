export { convertHexToARGB } from "./colors";
export { useLocalizedBrandingCurrency, withCurrency } from "./currency";
export {
  formatDateWithTimezone,
  formatDistance,
  formatDuration,
  formatTimestamp,
  inaccurateRelativeTime,
  isoDate,
  nowToZonedDateTime,
  parseToZonedDateTime,
  useFormattedTimestamp,
} from "./dates";
export { formatNumber } from "./numbers";
