export { convertHexToARGB } from "./colors";
export { useLocalizedBrandingCurrency, withCurrency } from "./currency";
export {
  formatDuration,
  formatLocalDate,
  formatShortDate,
  formatTimestamp,
  useFormattedTimestamp,
} from "./dates";
export {
  countDaysSince,
  countDaysToWait,
  countDaysUntil,
  isoDate,
  parseToZonedDateTime,
  today,
} from "./days";
export { formatDistance, useDistance, useRelativeTime } from "./distances";
export { formatNumber } from "./numbers";
export { readTypedNumber } from "./typedNumbers";
