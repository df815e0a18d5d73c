import { TZDate } from "@date-fns/tz";
import { format, formatDistanceToNow, formatDistanceToNowStrict, isValid, type Locale } from "date-fns";
import { useSyncExternalStore } from "react";
import { TIME_ZONE } from "../config";
import { getI18n, useLocale } from "../i18n";

type DateValue = Date | string | number;

/** Screens show nothing in place of a date that is none. */
const ifValid = (date: Date, write: (date: Date) => string): string => (isValid(date) ? write(date) : "");

/** A moment in the device's time zone; without a locale in the active language. */
export const formatTimestamp = (
  timestamp: number,
  pattern: string,
  locale: Locale | undefined = getI18n().locale,
): string => ifValid(new Date(timestamp), (date) => format(date, pattern, { locale }));

export const useFormattedTimestamp = (timestamp: number, pattern: string): string =>
  formatTimestamp(timestamp, pattern, useLocale());

const toZoned = (date: DateValue): TZDate => new TZDate(new Date(date), TIME_ZONE);

/** A moment in the edition's time zone. */
export const formatDateWithTimezone = (date: DateValue, pattern: string, locale?: Locale): string =>
  ifValid(toZoned(date), (zoned) => format(zoned, pattern, { locale }));

export const parseToZonedDateTime = (text: string): Date => toZoned(text);

export const nowToZonedDateTime = (): Date => toZoned(Date.now());

/** A device's clock may run behind the service's; nothing happened in the future. */
const notAfterNow = (date: DateValue): Date => new Date(Math.min(new Date(date).getTime(), Date.now()));

/** The time since then as words, without "ago": "5 minutes". */
export const formatDistance = (timestamp: number, locale?: Locale): string =>
  ifValid(notAfterNow(timestamp), (date) => formatDistanceToNowStrict(date, { locale }));

/** Roughly how long ago: "about 2 hours ago". */
export const inaccurateRelativeTime = (time: DateValue, locale?: Locale): string =>
  ifValid(notAfterNow(time), (date) => formatDistanceToNow(date, { locale, addSuffix: true }));

function everyMinute(look: () => void): () => void {
  const timer = setInterval(look, 60_000);
  return () => clearInterval(timer);
}

/** The same on a screen that may stay open for hours. */
export function useRelativeTime(time: DateValue): string {
  const locale = useLocale();
  return useSyncExternalStore(everyMinute, () => inaccurateRelativeTime(time, locale));
}

const twoDigits = (value: number): string => String(value).padStart(2, "0");

/** "01:05", from an hour on "1:01:05". */
export function formatDuration(seconds: number): string {
  const whole = Math.max(0, Math.floor(seconds) || 0);
  const hours = Math.floor(whole / 3600);
  const rest = `${twoDigits(Math.floor(whole / 60) % 60)}:${twoDigits(whole % 60)}`;
  return hours > 0 ? `${hours}:${rest}` : rest;
}

/** The day's local midnight in UTC, as the backend's date filters take it. */
export function isoDate(value?: DateValue | null): string | null {
  const midnight = value ? new Date(new Date(value).setHours(0, 0, 0, 0)) : null;
  return midnight && isValid(midnight) ? midnight.toISOString().slice(0, 19) : null;
}
