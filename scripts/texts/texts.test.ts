import { expect, it } from "vitest";
import { checkArabic } from "./checkArabic.ts";
import { parseMessage } from "./message.ts";

it("compiles messages into parts", () => {
  expect(parseMessage("Choose location")).toBe("Choose location");
  expect(parseMessage("Invoice #{0}")).toEqual(["Invoice #", ["0"]]);
  expect(parseMessage("{0, plural, one {# day} two {يومين} other {# days}}")).toEqual([
    ["0", { one: ["#", " day"], two: "يومين", other: ["#", " days"] }],
  ]);
});

it.each(["{a", "a}", "{a b}", "{0, plural, single {x}}"])("refuses %s", (text) => {
  expect(() => parseMessage(text)).toThrow();
});

const days = "{0, plural, one {# day} two {# days} other {# days} few {# days} many {# days}}";

it.each([
  ["Hello {name}", "مرحبًا {name}", null],
  ["Hello {name}", "مرحبًا", "takes the values"],
  ["Hello {name}", "Hello {name}", "is not Arabic"],
  ["Used <em>{0}</em> of {1}", "استُخدم {0} من <em>{1}</em>", "emphasises"],
  ["Sure?", "متأكد?", "question mark"],
  ["Yes, please", "نعم, من فضلك", "comma"],
  ["Above 10,000", "أكثر من 10,000", null],
  ["At least 18 years", "18 عامًا على الأقل", null],
  ["At least 18 years", "١٨ عامًا على الأقل", "digits"],
  ["At least 18 years", "81 عامًا على الأقل", "18 is missing"],
  ["Last 3 months", "آخر ثلاثة أشهر", null],
  ["Next", "التالي\u200F", "invisible"],
  [days, "{0, plural, one {# يوم} other {# يوم} few {# أيام} many {# يومًا}}", '"two"'],
  [days, "{0, plural, one {# يوم} two {# يومان} other {# يوم} few {# أيام} many {# يومًا}}", null],
])("of %s judges %s: %s", (text, value, fault) => {
  const faults = checkArabic(text, value).join("; ");
  expect(faults).toEqual(fault === null ? "" : expect.stringContaining(fault));
});
