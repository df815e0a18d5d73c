import { TZDate, tz } from "@date-fns/tz";
import { addDays } from "date-fns/addDays";
import { differenceInCalendarDays } from "date-fns/differenceInCalendarDays";
import { differenceInDays } from "date-fns/differenceInDays";
import { isValid } from "date-fns/isValid";
import { parseISO } from "date-fns/parseISO";
import { now, TIME_ZONE } from "../config";

export type Moment = Date | string | number;

/** Screens show nothing in place of a date that is none. */
export const ifValid = (date: Date, write: (date: Date) => string): string =>
  isValid(date) ? write(date) : "";

/* The marketplace's days begin at midnight in the edition's time zone, wherever the phone is. */

export const parseToZonedDateTime = (moment: Moment): TZDate => new TZDate(new Date(moment), TIME_ZONE);

const countDays = (from: Moment, to: Moment): number =>
  Math.max(0, differenceInCalendarDays(parseToZonedDateTime(to), parseToZonedDateTime(from)));

/** By the calendar: 0 for today and all that is past, 1 for tomorrow, at whatever hour. */
export const countDaysUntil = (moment: Moment): number => countDays(now(), moment);

/** By the calendar: 0 for today, 1 for yesterday. */
export const countDaysSince = (moment: Moment): number => countDays(moment, now());

/** How many whole days somebody has to wait so that, at this hour, the moment has passed for certain. */
export function countDaysToWait(moment: Moment): number {
  const [from, to] = [parseToZonedDateTime(now()), parseToZonedDateTime(moment)];
  const days = differenceInDays(to, from);
  return Math.max(0, addDays(from, days) < to ? days + 1 : days);
}

/** The marketplace's present day, as calendars and date pickers hold days: midnight in the device's own time zone. */
export function today(): Date {
  const day = parseToZonedDateTime(now());
  return new Date(day.getFullYear(), day.getMonth(), day.getDate());
}

/** The moment in UTC at which a day, written as year-month-day, begins; as the backend's date filters take it. */
export function isoDate(day?: string | null): string | null {
  const start = day ? parseISO(day, { in: tz(TIME_ZONE) }) : null;
  return start && isValid(start) ? new Date(start.getTime()).toISOString().slice(0, 19) : null;
}
