import { i18n } from "src/core";
import { expect, test } from "vitest";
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
