import { expect, it } from "vitest";
import { formatDay, readPeriod } from "./period";

it.each([
  [[], null],
  [["2026-03-28"], ["2026-03-28", "2026-03-28"]],
  // Clocks go forward in between.
  [
    ["2026-03-28", "2026-03-30"],
    ["2026-03-28", "2026-03-30"],
  ],
  [["2026-03-30", "2026-03-28"], null],
  [["2026-03-28", "soon"], null],
  [["2026-02-30"], null],
])("reads the period %j as %j", (dates, expected) => {
  const { start, end } = readPeriod(dates);
  expect(start && end ? [formatDay(start), formatDay(end)] : null).toEqual(expected);
});
