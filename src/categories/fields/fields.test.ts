import type { CategoryField, CategoryFieldDocument, SearchFieldValue } from "src/domain";
import { createFieldDocument } from "src/domain/testing";
import { ExactFilter, FilterCollection, initialSearchState } from "src/search/engine";
import { describe, expect, it } from "vitest";
import { DEFAULT_PRICE_FIELD } from "../constants";
import {
  computeFilterTypesForCategoryFields,
  selectCategoryFields,
  selectFlatCategoryFieldsForFilters,
} from "../selectors";
import { flattenCategoryFields } from "./flatten";
import { type ExtraFieldFormatters, formatExtraFields } from "./formatExtraFields";

const field = (id: number, attribute: string, known: Partial<CategoryFieldDocument> = {}) =>
  createFieldDocument(id, attribute, { categoryID: 5, roles: ["filterable"], ...known });
const choice = (id: number, value: string, displayPriority = id) => ({
  id,
  value,
  label: value,
  displayPriority,
});

const make = field(1, "make", { choices: { all: [choice(71, "X"), choice(72, "Y")] } });
const model = field(2, "model", {
  choices: { 71: [choice(81, "X2", 2), choice(82, "X1", 1)], 72: [choice(83, "Y1")] },
});
const price = field(3, "price", { categoryID: null, filterType: "range", choices: {} });
const bands = field(4, "size", { filterType: "range", roles: [], choices: { all: [choice(91, "small")] } });

const stateWith = (data: CategoryFieldDocument[] | null, makeValue?: string) => {
  const filters = new FilterCollection();
  if (makeValue) {
    filters.refine(new ExactFilter({ attribute: "extraFields.make", value: makeValue }));
  }
  return { categoryFields: { data }, algolia: { ...initialSearchState, filters: filters.serialize() } };
};

it("a model offers what its make leaves", () => {
  const modelsFor = (value: SearchFieldValue | undefined) =>
    flattenCategoryFields([make, model], { make: value })[1]?.choices;
  expect(modelsFor("X")).toEqual([
    { ...choice(82, "X1", 1), parentID: 71 },
    { ...choice(81, "X2", 2), parentID: 71 },
  ]);
  expect(modelsFor(undefined)).toEqual([]);
  expect(modelsFor(["X", "Y"])).toEqual([]);
});

describe("the fields of a category", () => {
  const data = [make, model, price, bands];

  it("can be filtered by with the choices that the search leaves", () => {
    const fields = selectFlatCategoryFieldsForFilters(stateWith(data, "Y"), { categoryID: 5 });
    expect(fields.map(({ attribute, choices }) => [attribute, choices.map(({ value }) => value)])).toEqual([
      ["make", ["X", "Y"]],
      ["model", ["Y1"]],
    ]);
  });

  it("stay the same list from one search without extra fields to the next", () => {
    const select = () => selectFlatCategoryFieldsForFilters(stateWith(data), { categoryID: 5 });
    expect(select()).toBe(select());
  });

  it("are at least a price", () => {
    expect(selectFlatCategoryFieldsForFilters(stateWith(data), { categoryID: 6 })).toBe(DEFAULT_PRICE_FIELD);
    expect(selectFlatCategoryFieldsForFilters(stateWith(null), {})).toBe(DEFAULT_PRICE_FIELD);
    expect(selectFlatCategoryFieldsForFilters(stateWith(data), {})).toMatchObject([
      { attribute: "price", id: 3 },
    ]);
  });

  it("come with the shared field that is asked for", () => {
    const idsOf = (attribute?: string) =>
      selectCategoryFields(stateWith(data), { categoryID: 5, attribute }).map(({ id }) => id);
    expect(idsOf()).toEqual([1, 2, 4]);
    expect(idsOf("price")).toEqual([1, 2, 4, 3]);
    expect(selectCategoryFields(stateWith(null), { categoryID: 5 })).toEqual([]);
  });

  it("that are ranges with choices are filtered by those", () => {
    expect(computeFilterTypesForCategoryFields({ 5: [bands, make], [-1]: [price] }, 5, {})).toEqual([
      { filterType: "multiple_choice", attribute: "size" },
      { filterType: "single_choice", attribute: "make" },
    ]);
    expect(computeFilterTypesForCategoryFields({ [-1]: [price] }, 0, {})).toEqual([
      { filterType: "range", attribute: "price" },
    ]);
  });
});

describe("a value is shown", () => {
  const name =
    (formatter: string) =>
    (value: unknown): string =>
      `${formatter} ${JSON.stringify(value)}`;
  const formatters: ExtraFieldFormatters<string> = {
    formatSingleEnumField: name("single enum"),
    formatMultipleEnumField: name("multiple enum"),
    formatSingleNumericField: name("single number"),
    formatMultipleNumericField: name("multiple number"),
    formatRangeField: name("range"),
    formatSingleDefaultField: name("single"),
    formatMultipleDefaultField: () => "",
  };
  const options = [{ value: "1", label: "1", displayPriority: 1 }];

  it.each<[Partial<CategoryField>, SearchFieldValue, string | undefined]>([
    [{ filterType: "range" }, 5, 'range {"min":5,"max":5}'],
    [{ filterType: "range", choices: options }, ["1"], 'multiple enum ["1"]'],
    [
      { filterType: "multiple_choice", valueType: "integer", roles: ["formattable"] },
      [1],
      "multiple number [1]",
    ],
    [{ filterType: "multiple_choice", valueType: "integer", roles: [] }, [1], undefined],
    [{ filterType: "single_choice", valueType: "integer", roles: ["formattable"] }, 7, "single number 7"],
    [{ filterType: "single_choice", valueType: "integer", roles: ["formattable"] }, "7", 'single "7"'],
    [{ filterType: "single_choice", valueType: "enum_multiple" }, ["7"], 'multiple enum ["7"]'],
    [{ filterType: "single_choice_inline", valueType: "enum" }, "7", 'single "7"'],
  ])("of a field with %j", (fields, value, expected) => {
    const served: CategoryField = { ...field(1, "a"), choiceGroups: [], choices: [], ...fields };
    expect(formatExtraFields({ a: value, unknown: 1 }, [served], formatters).a).toBe(expected);
  });
});
