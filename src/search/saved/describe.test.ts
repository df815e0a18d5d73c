import { i18n, loadCatalog, type RootState } from "src/core";
import type { SearchFieldValue } from "src/domain";
import { createFieldDocument } from "src/domain/testing";
import { beforeAll, expect, it } from "vitest";
import { computeSavedSearchName, selectFormattedExtraFields } from "./describe";

const range = { categoryID: null, filterType: "range", choices: {} } as const;
const categoryFields = {
  data: [createFieldDocument(1, "price", range), createFieldDocument(2, "year", range)],
};
const state = { categoryFields } as unknown as RootState;

beforeAll(async () => {
  i18n.load({ en: await loadCatalog("en"), ar: await loadCatalog("ar") });
});

it.each<[SearchFieldValue, english: string, arabic: string]>([
  [{ min: 5000, max: 5000 }, "USD 5,000", "5,000 دولار"],
  [{ min: 5000, max: 30_000 }, "USD 5,000 - 30,000", "من 5,000 إلى 30,000 دولار"],
  [{ min: 5000, max: null }, "USD 5,000 - Any", "من 5,000 دولار"],
])("a saved price of %o reads well in both languages", (price, ...expected) => {
  const read = (language: "en" | "ar", currency: string) => {
    i18n.language = language;
    return selectFormattedExtraFields(state, { params: { extraFields: { price } } }, currency)[0]?.value;
  };
  expect([read("en", "USD"), read("ar", "دولار")]).toEqual(expected);
});

it.each([
  [[], "bmw in All country"],
  [["used bmw in All country"], "bmw in All country - 1"],
  [["bmw in All country", "bmw in All country - 1"], "bmw in All country - 2"],
  // The first of them was deleted.
  [["bmw in All country - 1"], "bmw in All country - 2"],
  [["bmw in All country - 2", "bmw in All country - 3"], "bmw in All country - 4"],
])("beside %o, a search is saved as %s", (names, expected) => {
  i18n.language = "en";
  const saved = names.map((name) => ({ name }));
  expect(computeSavedSearchName({ freeTextQuery: "bmw" }, saved)).toBe(expected);
});
