import { enUS } from "date-fns/locale/en-US";
import { expect, it, vi } from "vitest";
import { lebaneseLocale as ar } from "../i18n/lebaneseLocale";
import { inaccurateRelativeTime } from "./dates";
import {
  convertHexToARGB,
  formatDateWithTimezone,
  formatDistance,
  formatDuration,
  formatNumber,
  isoDate,
  parseToZonedDateTime,
} from "./index";

it.each([
  [1234, undefined, "1,234"],
  [1234.5, undefined, "1,234.5"],
  [1234.567, undefined, "1,234.57"],
  [1.005, undefined, "1.01"],
  [-0.001, undefined, "0"],
  [1_234_567.5, "0,0.0[00]", "1,234,567.5"],
  [1e21, undefined, "1,000,000,000,000,000,000,000"],
  [-1234, "", "-1,234"],
  [Number.NaN, undefined, ""],
  [500, "0.0a", "500.0"],
  [1250, "0.0a", "1.3k"],
  [999_999, "0.0a", "1.0m"],
  [12_345, "0 a", "12 k"],
  [500, "0 a", "500"],
  [950_000, "0.0a", "950.0k"],
  [7, "0 a", "7"],
  [2_500_000_000, "0.00 a", "2.50 b"],
])("writes %s with the pattern %s as %s", (number, pattern, expected) => {
  expect(formatNumber(number, pattern)).toBe(expected);
});

it.each([
  ["#ff8800", [255, 255, 136, 0]],
  ["ff880080", [128, 255, 136, 0]],
  ["f808", [136, 255, 136, 0]],
  ["f80", [255, 255, 136, 0]],
])("reads the colour %s", (text, expected) => {
  expect(convertHexToARGB(text)).toEqual(expected);
});

it.each(["ff88g0", "ff880", "", 123 as unknown as string])("refuses the colour %s", (text) => {
  expect(() => convertHexToARGB(text)).toThrow(new TypeError("Expected a valid hex string"));
});

it.each([
  [0, "00:00"],
  [65.9, "01:05"],
  [3661, "1:01:01"],
  [Number.NaN, "00:00"],
])("writes %s seconds as %s", (seconds, expected) => {
  expect(formatDuration(seconds)).toBe(expected);
});

it("shows dates in the edition's time zone, summer time included", () => {
  expect(formatDateWithTimezone("2024-01-31T22:30:00Z", "dd MMMM yyyy HH:mm", enUS)).toBe(
    "01 February 2024 00:30",
  );
  expect(formatDateWithTimezone("2024-07-01T21:30:00Z", "d MMM HH:mm", enUS)).toBe("2 Jul 00:30");
  expect(formatDateWithTimezone("2024-01-01T12:00:00Z", "MMMM yyyy", ar)).toBe("كانون الثاني 2024");
  expect(formatDateWithTimezone("?", "yyyy", enUS)).toBe("");
  expect(parseToZonedDateTime("2024-01-31T22:30:00Z").getDate()).toBe(1);
});

it("gives the day's local midnight in UTC", () => {
  const midnight = new Date(2024, 5, 15);
  expect(isoDate(new Date(2024, 5, 15, 17, 20))).toBe(midnight.toISOString().slice(0, 19));
  expect([isoDate(undefined), isoDate(""), isoDate("?")]).toEqual([null, null, null]);
});

it("tells how long ago something was, also when the device's clock runs behind", () => {
  vi.useFakeTimers({ now: new Date("2024-03-01T12:00:00Z") });
  const minutesAgo = (minutes: number) => Date.now() - minutes * 60_000;
  expect(formatDistance(minutesAgo(125), enUS)).toBe("2 hours");
  expect(formatDistance(minutesAgo(-5), enUS)).toBe("0 seconds");
  expect(inaccurateRelativeTime(minutesAgo(125), enUS)).toBe("about 2 hours ago");
  expect(formatDistance(minutesAgo(180), ar)).toBe("3 ساعات");
  expect(
    [2, 2880, 18_720, 87_000, 480_000, 530_000].map((minutes) => formatDistance(minutesAgo(minutes), ar)),
  ).toEqual(["دقيقتين", "يومين", "13 يومًا", "شهرين", "11 شهرًا", "سنة واحدة"]);
  vi.useRealTimers();
});
