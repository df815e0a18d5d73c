import { type Category, type CategoryField, CategoryFieldFilterType, CategoryFieldRole } from "src/domain";
import { expect, test } from "vitest";
import { createSearchLink, encodeFilters } from ".";

const { MULTIPLE_CHOICES, RANGE, SINGLE_CHOICE } = CategoryFieldFilterType;

const createField = (attribute: string, filterType: string, choices: object[] = [], roles: string[] = []) =>
  ({ attribute, filterType, roles, categoryID: 2, choices }) as unknown as CategoryField;
const choice = (value: string, displayPriority = 0) => ({
  value,
  label: value,
  slug: value,
  displayPriority,
});

const fields = [
  createField(
    "make",
    SINGLE_CHOICE,
    [choice("bmw", 2), choice("audi", 1)],
    [CategoryFieldRole.INCLUDED_IN_PATHNAME],
  ),
  createField("price", RANGE),
  createField("year", RANGE),
  createField("color", MULTIPLE_CHOICES, [choice("b"), choice("a")]),
];
const hierarchy = [
  { id: 1, slug: "vehicles" },
  { id: 2, slug: "cars-for-sale" },
] as Category[];
const inCars = { category: hierarchy[1], extraFields: { make: "bmw" } };
const town = { externalID: "2-7", slug: "town", level: 2 };

const createLink = (searchParams: object, maxLength?: number) =>
  createSearchLink({
    baseURL: "B",
    searchParams,
    categoryFields: fields,
    categoryHierarchy: "category" in searchParams ? hierarchy : [],
    defaultSortOption: { key: "default" } as never,
    maxLength,
  });

test.each([
  [inCars, "B/vehicles/cars-for-sale/bmw/?filter="],
  [
    { ...inCars, location: { externalID: "0-1", slug: "lebanon", level: 0 } },
    "B/vehicles/cars-for-sale/bmw/?filter=",
  ],
  [
    { ...inCars, location: town, locationRadius: "5" },
    "B/vehicles/cars-for-sale/bmw/town/?filter=&locationRadius=5",
  ],
  [{ ...inCars, extraFields: { make: ["bmw", "audi"] } }, "B/vehicles/cars-for-sale/audi/?filter="],
  [
    {
      category: hierarchy[1],
      extraFields: { make: "bmw", price: { min: 100, max: 500 }, year: { min: 90 } },
      page: 3,
      sortOption: { key: "k" },
    },
    "B/vehicles/cars-for-sale/bmw/?page=3&sorting=k&filter=price_between_100_to_500%2Cyear_min_90",
  ],
  [{}, "B/ads/"],
  [{ freeTextQuery: "red phone", sortOption: { key: "default" } }, "B/ads/q-red-phone/"],
  [{ freeTextQuery: "50% off? a/b #1" }, "B/ads/q-50%25-off%3F-a%2Fb-%231/"],
])("%j", (searchParams, link) => {
  expect(createLink(searchParams)).toBe(link);
});

test.each([
  [4, "B"],
  [12, "B/ads"],
  [14, "B/ads/q-phone"],
  [20, "B/ads/q-phone"],
  [30, "B/ads/q-phone/?page=2"],
])("at most %i characters", (maxLength, link) => {
  expect(createLink({ freeTextQuery: "phone", page: 2 }, maxLength)).toBe(link);
});

test.each([
  [{ price: { min: 0, max: 500 } }, "price_max_500"],
  [{ color: ["a", "b"] }, "color_eq_b_and_a"],
  [{ color: [], price: null, unknown: 1 }, ""],
])("filters %j", (values, text) => {
  expect(encodeFilters(fields, values)).toBe(text);
});
