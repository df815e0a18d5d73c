import type { CategoryField, ReadableAd } from "src/domain";
import { describe, expect, it } from "vitest";
import { computeAdUnitID } from "../adUnits";
import { mutateFieldValues } from "./labels";
import { computeAdTargeting } from "./records";
import { mapSearchExtraFieldsToTargetingParams } from "./values";

const node = (slug: string, level: number) => ({ id: level, externalID: slug, name: slug, slug, level });
const cars = [node("vehicles", 0), node("cars-for-sale", 1)];

it.each([
  ["home", cars, "/home"],
  ["lpv", cars, "/vehicles_lpv/cars-for-sale"],
  ["dpv", cars.slice(1), "/cars-for-sale"],
  ["lpv", [], ""],
] as const)("the ad unit of a page %s", (page, categories, ending) => {
  expect(computeAdUnitID(page, categories)).toBe(`/1000001/kivo-lb_android${ending}`);
});

describe("targeting an ad's page", () => {
  const formatted = (attribute: string, formattedValue: string) => ({
    attribute,
    name: attribute,
    name_l1: attribute,
    formattedValue,
    formattedValue_l1: "عربي",
  });
  const ad: ReadableAd = {
    title: "Toyota Corolla",
    product: "featured",
    userExternalID: "seller-1",
    category: cars,
    location: [node("lebanon", 0), node("north-region_1", 1), node("harbour-city_2", 2)],
    extraFields: { make: "7", model: "71", new_used: "2", year: 2015, mileage: 1500, price: 1500 },
    formattedExtraFields: [formatted("make", "Toyota"), formatted("new_used", "Used")],
  };

  it("sends labels and bands in place of the stored values", () => {
    expect(computeAdTargeting(ad)).toEqual({
      is_featured: true,
      listing_title: "Toyota Corolla",
      page_type: "details",
      lb_state: "North Region",
      lb_city: "Harbour City",
      make: "Toyota",
      year: "2015",
      mileage: "1001-1500,1501-2000",
      condition: "used",
      price: 1500,
      price_band_USD: "1001-2000",
      lb_seller_id: "seller-1",
      lb_ad_unit: "vehicles,cars-for-sale,Toyota",
    });
  });

  it("leaves out what is zero, missing or no number", () => {
    const keys = Object.keys(computeAdTargeting({ title: "", extraFields: { price: "12", mileage: 0 } }));
    expect(keys).toEqual(["is_featured", "listing_title", "page_type"]);
  });
});

describe("targeting a search", () => {
  const range = (attribute: string, minValue: number | null, maxValue: number | null) =>
    ({ attribute, filterType: "range", choices: [], minValue, maxValue }) as unknown as CategoryField;
  const target = (field: CategoryField, value: object) =>
    mapSearchExtraFieldsToTargetingParams(mutateFieldValues("en", [field], { [field.attribute]: value }));

  it.each([
    [range("year", 1950, 2026), { min: 2014, max: 2016 }, { year: "2014,2015,2016" }],
    [range("year", 1950, 2026), { min: 2025 }, { year: "2025,2026" }],
    [range("year", 1950, 2026), { min: 2025, max: 9_999_999_999 }, { year: "2025,2026" }],
    [range("year", null, null), { min: 2025, max: 9_999_999_999 }, { year: "" }],
    [range("year", null, null), { min: 2025 }, { year: "" }],
    [range("year", 1950, 2026), { min: 2020, max: 2010 }, { year: "" }],
    [
      range("price", null, null),
      { min: 1000, max: 2500 },
      { price_band_USD: "501-1000,1001-2000,2001-5000" },
    ],
  ])("case %#", (field, value, expected) => {
    expect(target(field, value)).toEqual(expected);
  });
});
