import type { Locale } from "date-fns";
import { format } from "date-fns/format";
import { now } from "../config";
import { getI18n, useLocale } from "../i18n";
import { ifValid, type Moment, parseToZonedDateTime } from "./days";

/** A moment in the edition's time zone; without a locale in the active language. */
export const formatTimestamp = (
  moment: Moment,
  pattern: string,
  locale: Locale | undefined = getI18n().locale,
): string => ifValid(parseToZonedDateTime(moment), (date) => format(date, pattern, { locale }));

export const useFormattedTimestamp = (moment: Moment, pattern: string): string =>
  formatTimestamp(moment, pattern, useLocale());

/** In the device's own time zone: for talks between people, and for days that were picked in a calendar. */
export const formatLocalDate = (
  moment: Moment,
  pattern: string,
  locale: Locale | undefined = getI18n().locale,
): string => ifValid(new Date(moment), (date) => format(date, pattern, { locale }));

/** A day that names its year unless that is the present one. */
export function formatShortDate(moment: Moment, pattern = "dd MMM", locale?: Locale): string {
  const isThisYear = parseToZonedDateTime(moment).getFullYear() === parseToZonedDateTime(now()).getFullYear();
  return formatTimestamp(moment, isThisYear ? pattern : `${pattern} yyyy`, locale);
}

const twoDigits = (value: number): string => String(value).padStart(2, "0");

/** "01:05", from an hour on "1:01:05". */
export function formatDuration(seconds: number): string {
  const whole = Math.max(0, Math.floor(seconds) || 0);
  const hours = Math.floor(whole / 3600);
  const rest = `${twoDigits(Math.floor(whole / 60) % 60)}:${twoDigits(whole % 60)}`;
  return hours > 0 ? `${hours}:${rest}` : rest;
}
