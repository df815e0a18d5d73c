import { useMemo } from "react";
import { today } from "src/core";
import { Calendar as MonthCalendar } from "src/kit";
import { formatDay, readPeriod } from "./period";

export interface CalendarProps {
  /** None, one day, or the first and the last day of a period, each as year-month-day. */
  selectedDates: readonly string[];
  onDateChange: (date: string) => void;
}

/** A month on which a period of past days is marked. What is chosen is up to its caller. */
export function Calendar({ selectedDates, onDateChange }: CalendarProps) {
  const range = useMemo(() => readPeriod(selectedDates), [selectedDates]);
  return <MonthCalendar range={range} max={today()} onSelect={(date) => onDateChange(formatDay(date))} />;
}
