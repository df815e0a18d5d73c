/*
 * Checks what the record transforms give for extra fields, locations and ads, with empty and
 * partial input among the cases. The last test relies on transformAdForTracking remembering the
 * previous ad, so the order of its calls matters.
 */
import type { CategoryField } from "src/domain";
import { expect, test } from "vitest";
import { getExtraFieldsData, getLocationVariables, transformAdForTracking } from "..";

const model = {
  attribute: "model",
  filterType: "multiple_choice",
  choices: [
    { value: "1", label: "Corolla" },
    { value: "2", label: "Yaris" },
  ],
} as unknown as CategoryField;

// A range keeps both ends and writes null for a missing one, while a plain zero or empty text is
// not sent. Choices become labels only if the field knows them: 1 and 2 give "Corolla,Yaris", but
// 9 stays a list.
test.each([
  [{ price: { min: 100, max: null } }, { price: "min:100;max:null" }],
  [{ price: { max: 9 } }, { price: "min:null;max:9" }],
  [{ price: 0, mileage: "", year: 2020 }, { year: 2020 }],
  [{ ft: 90, area: { min: 1, max: 2 } }, { prop_area: "min:1;max:2" }],
  [{ rooms: ["1", "2"] }, { prop_bedrooms: ["1", "2"] }],
  [{ model: ["1", "2"] }, { model: "Corolla,Yaris" }],
  [{ model: ["9"] }, { model: ["9"] }],
  [null, {}],
])("the choices %j are sent as %j", (values, expected) => {
  const given = Object.entries(getExtraFieldsData(values, [model])).filter(
    ([, value]) => value !== undefined,
  );
  expect(Object.fromEntries(given)).toEqual(expected);
});

test("a country has no levels below it", () => {
  expect(getLocationVariables([{ externalID: "c1", name: "Country", level: 0 }])).toEqual({
    loc_id: "c1",
    loc_name: "Country",
    loc_breadcrumb: "c1;",
  });
  expect(getLocationVariables([])).toEqual({});
});

test("an ad is described once for all events in a row", () => {
  const first = transformAdForTracking({ externalID: "1", title: "Old" });
  expect(first).toMatchObject({ ad_title: "Old", seller_type: "individual" });
  // The same ID returns the very object built before, so the new title does not show.
  expect(transformAdForTracking({ externalID: "1", title: "New" })).toBe(first);
  expect(transformAdForTracking({ externalID: "2", agency: {} as never })).toMatchObject({
    seller_type: "business",
  });
});
