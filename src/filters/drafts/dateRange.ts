import { differenceInCalendarDays } from "date-fns/differenceInCalendarDays";
import { format } from "date-fns/format";
import { parseISO } from "date-fns/parseISO";
import { subDays } from "date-fns/subDays";
import { formatLocalDate, today } from "src/core";
import type { DateRange } from "./types";

export const DateQuickOption = { LAST_WEEK: 0, LAST_MONTH: 1, LAST_3_MONTHS: 2, LAST_YEAR: 3 } as const;
export type DateQuickOption = (typeof DateQuickOption)[keyof typeof DateQuickOption];

const daysOf: Readonly<Record<DateQuickOption, number>> = {
  [DateQuickOption.LAST_WEEK]: 7,
  [DateQuickOption.LAST_MONTH]: 30,
  [DateQuickOption.LAST_3_MONTHS]: 90,
  [DateQuickOption.LAST_YEAR]: 365,
};

const formatDay = (date: Date): string => format(date, "yyyy-MM-dd");

export function createQuickRange(option: DateQuickOption, day = today()): DateRange {
  return { start: formatDay(subDays(day, daysOf[option])), end: formatDay(day) };
}

/** Goes by the length alone, so that a range chosen on another day is found again. */
export function findQuickOption(range: DateRange | null): DateQuickOption | undefined {
  if (!range?.start || !range.end) {
    return undefined;
  }
  const days = Math.abs(differenceInCalendarDays(parseISO(range.end), parseISO(range.start)));
  return Object.values(DateQuickOption).find((option) => daysOf[option] === days);
}

/** The range after a day of the calendar was tapped. */
export function moveRange(range: DateRange | null, day: string): DateRange | null {
  if (!range?.start) {
    return { start: day, end: null };
  }
  if (day === range.start) {
    return null;
  }
  if (day === range.end) {
    return { ...range, end: null };
  }
  // Days written this way sort as texts.
  return day < range.start ? { start: day, end: null } : { ...range, end: day };
}

export const formatDateRange = ({ start, end }: Partial<DateRange>): string =>
  [start, end]
    .flatMap((day) => (day ? formatLocalDate(parseISO(day).getTime(), "d MMM yyyy") : []))
    .join(" - ");
