import { expect, it } from "vitest";
import { convertHexToARGB, formatDuration, formatNumber } from "./index";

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
