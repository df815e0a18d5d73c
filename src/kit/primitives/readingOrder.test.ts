import { expect, it, vi } from "vitest";
import { markAsArabic, orderDigitGroups } from "./readingOrder";

const layoutDirection = vi.hoisted(() => ({ isRTL: true }));
vi.mock("src/platform/layoutDirection", () => ({ layoutDirection }));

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
])("keeps the groups of %j in their order, also where no word stands beside them", (number) => {
  expect(orderDigitGroups(`اتصل ${number}، شكرا`)).toBe(`اتصل \u202d${number}\u202c، شكرا`);
  expect(orderDigitGroups(number)).toBe(`\u202d${number}\u202c`);
});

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
])("leaves %j alone", (text) => expect(orderDigitGroups(text)).toBe(text));

it("leaves a number among English words alone in the English app", () => {
  layoutDirection.isRTL = false;
  expect(orderDigitGroups("Call 70 123 456")).toBe("Call 70 123 456");
  layoutDirection.isRTL = true;
});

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

it("reads each further line from the right by itself, as phones choose the direction line by line", () => {
  const lines = ["شقة للبيع", "BMW X5 موديل 2012، فل أوبشن", "Call me"];
  const marked = [lines[0], `\u200f${lines[1]}`, lines[2]];
  expect(markAsArabic(lines.join("\n"))).toBe(marked.join("\n"));
  const inParts = (parts: readonly (string | undefined)[]) => parts.flatMap((line) => [line, "\n"]);
  expect(markAsArabic(inParts(lines))).toEqual(inParts(marked));
  expect(markAsArabic([inParts(lines), undefined])).toEqual([inParts(marked), undefined]);
  expect(markAsArabic(["سيارة ", lines[1]])).toEqual(["سيارة ", lines[1]]);
});
