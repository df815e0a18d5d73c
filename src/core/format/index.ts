export { convertHexToARGB } from "./colors";
export { useLocalizedBrandingCurrency, withCurrency } from "./currency";
export {
  formatDateWithTimezone,
  formatDistance,
  formatDuration,
  formatTimestamp,
  isoDate,
  nowToZonedDateTime,
  parseToZonedDateTime,
  useFormattedTimestamp,
  useRelativeTime,
} from "./dates";
export { formatNumber } from "./numbers";
