export { convertHexToARGB } from "./colors";
export { useLocalizedBrandingCurrency, withCurrency } from "./currency";
export {
  formatDistance,
  formatDuration,
  formatLocalDate,
  formatShortDate,
  formatTimestamp,
  useDistance,
  useFormattedTimestamp,
  useRelativeTime,
} from "./dates";
export {
  countDaysSince,
  countDaysToWait,
  countDaysUntil,
  isoDate,
  parseToZonedDateTime,
  today,
} from "./days";
export { formatNumber } from "./numbers";
export { readTypedNumber } from "./typedNumbers";
