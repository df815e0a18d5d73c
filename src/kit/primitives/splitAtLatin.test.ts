import { expect, it } from "vitest";
import { splitAtLatin } from "./splitAtLatin";

it.each([
  ["مرسيدس S 500 موديل 2021، مالك واحد", ["S 500", "2021"]],
  ["بي إم دبليو 520i، فل أوبشن", ["520i"]],
  // These two change places in an Arabic line, so they are two parts.
  ["27 كانون الأول 26 - 01:34م", ["27", "26", "01:34"]],
  ["شقة، 1,250.5 م²", ["1,250.5"]],
])("finds what runs from left to right in %s", (text, expected) => {
  const parts = splitAtLatin(text);
  expect(parts.filter((_, index) => index % 2 === 1)).toEqual(expected);
  expect(parts.join("")).toBe(text);
});
