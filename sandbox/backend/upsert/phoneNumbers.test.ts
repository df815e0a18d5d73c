/*
 * Checks that phone numbers are masked in Latin and Arabic digits, while years, mileages and
 * prices stay.
 */
import { expect, test } from "vitest";
import { withoutPhoneNumbers } from "./phoneNumbers.ts";

test.each([
  ["Tractor, engine 2019 1200 hours, 2015 180000 km, 20 250 000 LL", 0],
  ["Call 03 123 456, 71-123-456 or 81123456", 3],
  ["Call +961 71 12 34 56, 0096171123456 or +33 6 12 34 56 78", 3],
  ["اتصل على ٠٣ ١٢٣ ٤٥٦ أو ٧٠١٢٣٤٥٦، موديل ٢٠١٩ ١٢٠٠ ساعة", 2],
])('of "%s", %d numbers are kept for those who ask', (description, count) => {
  // Splitting at the mark gives one piece more than there are marks.
  const shown = withoutPhoneNumbers(description);
  expect(shown.split("[redacted phone number]")).toHaveLength(count + 1);
  expect(shown === description).toBe(count === 0);
});
