import { expect, it } from "vitest";
import { placeCursor } from "./placeCursor";

it.each([
  ["2349|,567", "2,349|,567"],
  ["29|34,567", "2,9|34,567"],
  ["1,|34,567", "1|34,567"],
  ["1|234,567", "1|,234,567"],
  ["|234,567", "|234,567"],
  ["1500.|5", "1,500.|5"],
  ["1,5000|", "15,000|"],
  ["71٣|456", "713|456"],
  ["03|123456", "3|123456"],
  ["Red 🚗|bike", "Red |bike"],
  ["12345|", "1234|"],
  ["a|", "|"],
])("the cursor in %s stands in %s once the field has rewritten it", (typed, expected) => {
  const shown = expected.replace("|", "");
  const place = placeCursor(typed.replace("|", ""), typed.indexOf("|"), shown);
  expect(`${shown.slice(0, place)}|${shown.slice(place)}`).toBe(expected);
});
