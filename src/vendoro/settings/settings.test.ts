import { i18n, loadCatalog } from "src/core";
import { expect, test } from "vitest";
import { createCategoryMessages } from "./categoryMessages";
import { editionSettings } from "./editionSettings";
import { createShareAdLink } from "./shareAdLink";

test.each([
  ["toyota-corolla", "ar", "/ar/ad/toyota-corolla-ID987.html"],
  ["سيارة-جديدة", "ar", "/ar/ad/سيارة-جديدة-ID987.html"],
  ["café-crème", undefined, "/en/ad/caf-crme-ID987.html"],
  ["二手-汽车", undefined, "/en/ad/-ID987.html"],
  ["é-è-ê", undefined, "/en/ad/--ID987.html"],
  [null, undefined, "/en/ad/-ID987.html"],
])("the slug %s gives a link of letters that addresses keep", (slug, language, link) => {
  expect(createShareAdLink({ slug, externalID: "987", language })).toBe(link);
});

test("the delivery prices are explained in the reader's language", () => {
  i18n.language = "ar";
  expect(editionSettings.deliveryConfig?.(i18n).deliveryPricingURL).toMatch(/\/help\/ar\/delivery-prices$/);
});

test("rental agencies read and hear the number to call in its order", async () => {
  i18n.load({ en: await loadCatalog("en"), ar: await loadCatalog("ar") });
  i18n.language = "ar";
  const { message } = createCategoryMessages(i18n)["cars-for-rent"] ?? {};
  expect(message).toMatch(/\u2066\+961\s1\s555\s010\u2069/);
});
