import { TZDate } from "@date-fns/tz";
import { addDays, startOfDay } from "date-fns";

/** In seconds, as the documents count time. */
export const DAY = 86_400;

/** In milliseconds, as the clock does. */
export const DAY_IN_MS = DAY * 1000;

const TIME_ZONE = "Asia/Beirut";

/** The beginning of the marketplace's day on which the time lies, or of one so many days later. Some days last 23 or 25 hours. */
export const midnightOf = (time: number, daysLater = 0): number =>
  startOfDay(addDays(new TZDate(time * 1000, TIME_ZONE), daysLater)).getTime() / 1000;

/** A day as year-month-day, or any other time text; one without a zone is UTC. In seconds. */
export function readTime(text: string): number {
  const [year = 0, month = 1, day = 1] = text.split("-").map(Number);
  const isDay = /^\d+-\d+-\d+$/.test(text);
  const time = isDay
    ? new TZDate(year, month - 1, day, TIME_ZONE).getTime()
    : Date.parse(/T[\d:.]+$/.test(text) ? `${text}Z` : text);
  return time / 1000;
}
