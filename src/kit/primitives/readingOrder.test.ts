import { expect, it, vi } from "vitest";
import { markAsArabic, orderDigitGroups } from "./readingOrder";

vi.mock("src/platform/layoutDirection", () => ({ layoutDirection: { isRTL: true } }));

it.each([
  "+961 3 123 456",
  "+9613123456",
  "+1 202 555 0123",
  "961 3 123456",
  "00961 3 123 456",
  "70 / 123 456",
  "03 123 456",
  "3 123 456",
  "70/12 34 56",
  "03/123 456",
  "70-123456",
  "٧٠ ١٢٣ ٤٥٦",
  "1 500 000",
  "500 000",
  "٥٠٠ ٠٠٠",
])("keeps the groups of %j in their order", (number) =>
  expect(orderDigitGroups(`اتصل ${number}، شكرا`)).toBe(`اتصل \u202d${number}\u202c، شكرا`),
);

it("also keeps them in a line without words of an Arabic text that comes in parts", () =>
  expect(orderDigitGroups(["للتواصل:", "\n", "03 123 456"])).toEqual([
    "للتواصل:",
    "\n",
    "\u202d03 123 456\u202c",
  ]));

it.each([
  "موديل 2010 بسعر 4500",
  "موديل 2010 / 123456 كم",
  "موديل 15 / 120000 كم",
  "السعر 10000-20000",
  "السعر 235,000 دولار",
  "موديل 12/2026 100000 كم",
  "مقاس 40 41 42 43 44",
  "غرف 3 150 م",
  "يوم 25-12-2024",
  "قطعة 100 150 200 03123456",
  "Call 70 123 456",
])("leaves %j alone", (text) => expect(orderDigitGroups(text)).toBe(text));

it.each([
  ["BMW X5 موديل 2012، فل أوبشن", true],
  ["bmw x5 موديل 2012، فل أوبشن", true],
  ["Toyota Corolla موديل 2015، خصم 10%", true],
  ["iPhone 13 Pro 256GB (كالجديد) + شاحن", true],
  ["مرسيدس S 500", false],
  ["Is the شقة still available?", false],
  ["I live in بيروت", false],
  ["iPhone 13 Pro Max", false],
  ["\u200fRita (المالك)", false],
])("reads %j from the right, although a Latin letter comes first: %s", (text, isMarked) =>
  expect(markAsArabic(text)).toBe(isMarked ? `\u200f${text}` : text),
);
