import type { Locale } from "date-fns";
import { formatDistance as describeDistance } from "date-fns/formatDistance";
import { formatDistanceStrict } from "date-fns/formatDistanceStrict";
import { now } from "../config";
import { useLocale } from "../i18n";
import { useEveryMinute } from "../timers/everyMinute";
import { ifValid, type Moment } from "./days";

/** Clocks differ by seconds; nothing happened in the future. */
const notAfterNow = (moment: Moment): Date => new Date(Math.min(new Date(moment).getTime(), now()));

/** The time since then as words, without "ago": "5 minutes". */
export const formatDistance = (moment: Moment, locale?: Locale): string =>
  ifValid(notAfterNow(moment), (date) => formatDistanceStrict(date, now(), { locale }));

/** Roughly how long ago: "about 2 hours ago". */
export const inaccurateRelativeTime = (moment: Moment, locale?: Locale): string =>
  ifValid(notAfterNow(moment), (date) => describeDistance(date, now(), { locale, addSuffix: true }));

/** The same on screens that may stay open for hours. */
export function useDistance(moment: Moment): string {
  const locale = useLocale();
  return useEveryMinute(() => formatDistance(moment, locale));
}
export function useRelativeTime(moment: Moment): string {
  const locale = useLocale();
  return useEveryMinute(() => inaccurateRelativeTime(moment, locale));
}
