import { format } from "date-fns/format";
import { isValid } from "date-fns/isValid";
import { parse } from "date-fns/parse";
import type { CalendarRange } from "src/kit";

const DAY = "yyyy-MM-dd";

export const formatDay = (date: Date): string => format(date, DAY);

/** The period from the first date to the second; none when they are out of order or no dates. */
export function readPeriod([first, second = first]: readonly string[]): CalendarRange {
  if (first === undefined || second === undefined) {
    return {};
  }
  const [start, end] = [first, second].map((day) => parse(day, DAY, new Date(0)));
  return isValid(start) && isValid(end) && Number(start) <= Number(end) ? { start, end } : {};
}
