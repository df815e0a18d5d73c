/*
 * Checks the category helpers against small hand-made documents: the transforms that prepare
 * categories and their fields, the slug predicates, and the helpers for labels, filters and
 * delivery. The shared category and field below are never changed; each test spreads them into its
 * own variation.
 */
import { i18n } from "src/core";
import { expect, it } from "vitest";
import { createFieldDocument } from "../testing";
import type { CategoryDocument, CategoryField } from "../types";
import { CategoryFieldUtils } from "./categoryFieldUtils";
import { CategoryUtils } from "./categoryUtils";
import { transformCategory } from "./transformCategory";
import { transformCategoryFields } from "./transformCategoryFields";

const document: CategoryDocument = {
  id: 1,
  externalID: "10",
  name: "Mobile phones and accessories",
  nameShort: "Mobiles",
  slug: "mobiles",
  level: 0,
  parentID: null,
  displayPriority: 1,
  children: [],
  roles: ["allow_ad_without_photo"],
  locationDepthLimits: null,
  configurations: {},
};

// The child has no short name and falls back to its full one, which shows that the transform runs
// on children as well as on the root.
it("categories show their short name, at every level", () => {
  const child = { ...document, id: 2, level: 1, parentID: 1, nameShort: null };
  const category = transformCategory({ ...document, children: [child] });
  expect(category).toMatchObject({ name: "Mobile phones and accessories", displayName: "Mobiles" });
  expect(category.children).toMatchObject([
    { id: 2, displayName: "Mobile phones and accessories", children: [] },
  ]);
  // toMatchObject ignores extra keys, so the removal of nameShort needs an assertion of its own.
  expect(category).not.toHaveProperty("nameShort");
  expect(CategoryUtils.shouldRequirePhotos(category)).toBe(false);
});

// Columns are the slug, then the three answers in the order of the assertion. "houses-sale"
// belongs to the separate house checks and so fails all three, and "Properties" fails because
// slugs are compared with their case.
it.each([
  ["property-for-sale", true, true, false],
  ["land-plots", false, true, true],
  ["rooms-for-rent", false, true, true],
  ["houses-sale", false, false, false],
  ["Properties", false, false, false],
])(
  "%s is a property category: %s, or of the kind: %s, or below it: %s",
  (slug, isProperty, isOfKind, isSubtype) => {
    expect([
      CategoryUtils.isOfPropertiesType({ slug }),
      CategoryUtils.isOfPropertySubtype({ slug }),
      CategoryUtils.isSubtypeOfProperty({ slug }),
    ]).toEqual([isProperty, isOfKind, isSubtype]);
  },
);

/**
 * The empty name makes the label fall back to the attribute, "make", and isMandatory adds the
 * star.
 */
const field = createFieldDocument(1, "make", {
  name: "",
  filterType: "range",
  isMandatory: true,
  displayPriority: 5,
  groupIndex: 1,
});

it("fields and choices are put in order without touching the document", () => {
  const choice = (label: string, displayPriority: number) => ({
    id: 1,
    value: label,
    label,
    displayPriority,
  });
  // "c" and "a" share priority 1, so only the alphabetical fallback can put "a" first. The empty
  // section 7 checks that a section without choices is accepted.
  const choices = { all: [choice("b", 2), choice("c", 1), choice("a", 1)], 7: [] };
  const fields = [
    { ...field, choices },
    { ...field, id: 2, groupIndex: 0, displayPriority: 9 },
    { ...field, id: 3, displayPriority: 2 },
  ];
  // A deep copy is needed here: a sort in place would also change the nested choice lists, and a
  // shallow copy would hide that.
  const before = structuredClone(fields);

  const sorted = transformCategoryFields(fields);

  // Field 2 leads because its group is 0, despite its priority of 9. Fields 3 and 1 share group 1
  // and follow by priority, 2 before 5.
  expect(sorted.map(({ id }) => id)).toEqual([2, 3, 1]);
  expect(sorted[2]?.choices.all?.map(({ label }) => label)).toEqual(["a", "c", "b"]);
  expect(fields).toEqual(before);
  expect(transformCategoryFields(null)).toEqual([]);
});

it("chosen values show their labels in the order of the choices", () => {
  const choices = [
    { value: null, label: "Any", displayPriority: 0 },
    { value: "1", label: "Red", displayPriority: 1 },
    { value: "2", label: "Blue", displayPriority: 2 },
  ];
  const display = (value: Parameters<typeof CategoryFieldUtils.getDisplayValueFromChoices>[1]) =>
    CategoryFieldUtils.getDisplayValueFromChoices(choices, value, "none");
  // The values arrive as 2, 1 but the labels come out in the order of the choices.
  expect(display(["2", "1"])).toBe("Red, Blue");
  expect(display("2")).toBe("Blue");
  // The number 1 does not match the string "1", and undefined matches nothing, so the fallback is
  // shown.
  expect(display([1, undefined])).toBe("none");
  // The "Any" choice holds null too, yet it is skipped, so an unset value reads as the fallback
  // and not as "Any".
  expect(display(null)).toBe("none");
});

it("fields are labelled and filtered by what they hold", () => {
  const resolved: CategoryField = { ...field, choices: [], choiceGroups: [] };
  expect(CategoryFieldUtils.getFieldLabel(resolved)).toBe("make *");
  expect(CategoryFieldUtils.getFilterType(resolved)).toBe("range");
  const choices = [{ value: "1", label: "0 to 10", displayPriority: 1 }];
  // The same range field turns into a multiple choice as soon as it has one choice.
  expect(CategoryFieldUtils.getFilterType({ ...resolved, choices })).toBe("multiple_choice");
  expect(
    CategoryFieldUtils.transformChoiceGroupsToAutocomplete([
      { label: "Popular", displayPriority: 1, choices },
    ]),
  ).toEqual([
    { label: "Popular", displayPriority: 0, value: null, choiceType: 0 },
    { value: "1", label: "0 to 10", displayPriority: 1, choiceType: 1 },
  ]);
  expect(
    CategoryFieldUtils.createLocationRadiusField(i18n, [5, 10]).choices.map(({ value }) => value),
  ).toEqual([5, 10]);
});

// One price type that carries a price is enough: "arranged" makes the second row true although
// "free" stands beside it.
it.each([
  [["free"], false],
  [["free", "arranged"], true],
  [null, false],
])("delivery with the price types %j: %s", (priceTypes, expected) => {
  expect(CategoryFieldUtils.isPriceTypeEligibleForDelivery(priceTypes)).toBe(expected);
});
