import { expect, it } from "vitest";
import { decodeFilters } from "./linkFilters";

const fields = [
  { attribute: "price", filterType: "range" },
  { attribute: "price_type", filterType: "single_choice" },
  { attribute: "color", filterType: "multiple_choice" },
] as const;

it.each([
  ["price_between_100_to_500,price_type_eq_free", { price: { min: 100, max: 500 }, price_type: "free" }],
  ["price_between_abc_to_500", { price: { min: 500 } }],
  ["price_min_1,price_max_2e3", { price: { max: 2000 } }],
  ["color_eq_red_and_blue", { color: ["red", "blue"] }],
  ["price_min_abc,price_min_0x10,price_eq_5,price_between_,color_min_3,size_eq_1,nonsense", {}],
])("reads the filters of a link: %s", (text, expected) => {
  expect(decodeFilters(fields, text)).toEqual(expected);
});
