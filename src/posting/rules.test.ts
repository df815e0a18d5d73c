import type { ServedCategoryField } from "src/categories/types";
import { AppError, AppErrorName, PHONE_MARKER } from "src/core";
import type { AdLimit, CategoryField, ExtraFields } from "src/domain";
import { expect, test } from "vitest";
import { UpsertAdError } from "./constants";
import { findChanges, moveChanges } from "./draftKeys";
import { completePriceTypes, draftValueToText, textToDraftValue } from "./form/values";
import { findFreeLimitUsageByAd } from "./limits/findFreeLimitUsageByAd";
import { daysUntilNextFreePost } from "./limits/selectors";
import { takeOffered } from "./offeredValues";
import { mapErrorToUpsertAdError } from "./upsertErrors";

const limit = (changes: Partial<AdLimit>): AdLimit => ({
  category: { id: 12, externalID: "12", name: "Vehicles" },
  quota: 3,
  usedQuota: 3,
  firstUsedAt: null,
  durationInDays: 7,
  ...changes,
});
const path = [12, 13].map((id, level) => ({ id, level, externalID: String(id), name: "", slug: "" }));
const years = { extraFields: { year: { gte: 2015, lt: 2020 } } };

test.each<[AdLimit["conditions"], ExtraFields, boolean]>([
  [null, {}, true],
  [{ category: { in: [13] } }, {}, true],
  [{ category: { in: [12, "13"] } }, {}, false],
  [years, { year: "2015" }, true],
  [years, { year: 2020 }, false],
  [years, { year: null }, false],
  [{ extraFields: { year: { lt: 2020 } } }, { year: "old" }, false],
  [{ extraFields: { make: { miss: true } } }, {}, true],
  [{ extraFields: { make: { miss: false } } }, { make: null }, false],
])("a limit with the conditions %j covers an ad with %j: %s", (conditions, extraFields, isCovered) => {
  const found = findFreeLimitUsageByAd([limit({ conditions })], { category: path, extraFields });
  expect(found !== undefined).toBe(isCovered);
});

test.each([
  [119, 3, 5],
  [47, 3, 2],
  [5, 3, 1],
  [-5, 3, null],
  [-30, 3, null],
  [119, 2, null],
])(
  "a window that ends in %i hours, with %i of 3 posts used, leaves %s days to wait",
  (hours, usedQuota, days) => {
    const firstUsedAt = new Date(Date.now() + (hours - 7 * 24) * 3_600_000).toISOString();
    expect(daysUntilNextFreePost(limit({ firstUsedAt, usedQuota }))).toBe(days);
  },
);

test.each([
  [[{ field: "status" }], UpsertAdError.INVALID_STATUS],
  [[{ field: "state" }, { field: "status" }], UpsertAdError.INVALID_STATE],
  [[{ field: "?", message: "Product has already been consumed" }], UpsertAdError.PRODUCT_CONSUMED],
  [[{ field: "?", message: "Something else" }], UpsertAdError.INVALID_FIELD],
  [[], UpsertAdError.UNKNOWN],
])("the refusal %j has the code %i", (messages, code) => {
  const extra = { httpResponseBody: { status: "error", messages } };
  expect(mapErrorToUpsertAdError(new AppError("", { name: AppErrorName.UNPROCESSABLE_ENTITY, extra }))).toBe(
    code,
  );
});

test.each([
  ["integer", false, null, "", 0, ""],
  ["integer", true, 0, "0", 0, "0"],
  ["float", true, 1, "", 0, ""],
  ["float", true, 1, "1,5", undefined, ""],
  ["string", false, null, "", null, ""],
  ["string", true, null, "", "", ""],
] as const)(
  "a field (%s, mandatory %s, from %s) keeps %j as %j and shows it as %j",
  (valueType, isMandatory, minValue, typed, kept, shown) => {
    const field = { valueType, isMandatory, minValue };
    expect(textToDraftValue(field, typed)).toBe(kept);
    expect(draftValueToText(field, kept ?? null)).toBe(shown);
  },
);

test.each([
  [["price", "arranged", "free"], null, ["price"]],
  [["price", "arranged", "free"], "arranged", ["price", "arranged"]],
  [["price", "arranged", "free"], ["free"], ["free"]],
  [["exchange", "free"], null, []],
])("of the price types %j, %j is completed to %j", (offered, value, completed) => {
  const choices: CategoryField["choices"] = offered.map((type) => ({
    value: type,
    label: type,
    displayPriority: 0,
  }));
  expect(completePriceTypes({ choices }, value)).toEqual(completed);
});

test.each([
  [`Call ${PHONE_MARKER} now`, []],
  ["Write to me", ["description"]],
])("a description that reads %j by now is disputed: %j", (description, disputed) => {
  const [draft, original] = [{ description: "Call 71 123 456 now" }, { description: "Call me" }];
  expect(moveChanges(draft, original, { description }).disputed).toEqual(disputed);
});

test("an ad that doesn't say how its price is given is not changed by the form, which says so", () => {
  const [price, price_type] = [305, ["price"]];
  expect(findChanges({ extraFields: { price, price_type } }, { extraFields: { price } })).toEqual([]);
});

const fieldWith = (attribute: string, choices: Record<string, Record<number, string>>) =>
  ({
    attribute,
    choices: Object.fromEntries(
      Object.entries(choices).map(([above, list]) => [
        above,
        Object.entries(list).map(([id, value]) => ({ id: Number(id), value })),
      ]),
    ),
  }) as unknown as ServedCategoryField;
const carFields = [
  fieldWith("variant", { 10: { 100: "sport" }, 20: { 200: "gti" } }),
  fieldWith("model", { 1: { 10: "a4", 11: "other" }, 2: { 20: "golf", 21: "other" } }),
  fieldWith("make", { all: { 1: "audi", 2: "vw" } }),
];

test.each<[ExtraFields, ExtraFields]>([
  [
    { make: "audi", model: "a4", variant: "sport" },
    { make: "audi", model: "a4", variant: "sport" },
  ],
  [
    { make: "vw", model: "a4", variant: "sport" },
    { make: "vw", model: null, variant: null },
  ],
  [
    { make: "vw", model: "other" },
    { make: "vw", model: "other", variant: null },
  ],
  [
    { make: "given up", model: "a4" },
    { make: null, model: null, variant: null },
  ],
  [
    { make: ["audi", "vw"], model: ["a4", "golf", "polo"] },
    { make: ["audi", "vw"], model: ["a4", "golf"], variant: null },
  ],
])("of a car with %j the fields take %j", (values, taken) => {
  const take = (field: ServedCategoryField) => [field.attribute, takeOffered(field, carFields, values)];
  expect(Object.fromEntries(carFields.map(take))).toEqual(taken);
});

test("a model stays where its category has no field for the make, or offers it to an ad without one", () => {
  expect(takeOffered(carFields[1] as ServedCategoryField, [], { model: "a4" })).toBe("a4");
  const model = fieldWith("model", { all: { 9: "kit" }, 1: { 10: "a4" } });
  expect(takeOffered(model, [model, ...carFields.slice(2)], { model: "kit" })).toBe("kit");
});
