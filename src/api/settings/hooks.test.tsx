import { renderToStaticMarkup } from "react-dom/server";
import { i18n, ListLayoutType } from "src/core";
import { afterEach, expect, test } from "vitest";
import {
  AppSettingsProvider,
  type EditionSettings,
  useBrandName,
  useContactSalesURL,
  useDeliveryMoreInfoURL,
  useEnableEliteAds,
  useListLayoutTypes,
  usePostAdRenderingConditions,
  useRejectedAdHelpLink,
  useSearchHitsEnhancers,
  useVerificationMinAge,
} from ".";

afterEach(() => {
  i18n.language = "en";
});

function Reader<Value>({ useValue, seen }: { useValue: () => Value; seen: Value[] }) {
  seen.push(useValue());
  return null;
}

function read<Value>(useValue: () => Value, settings?: EditionSettings): Value | undefined {
  const seen: Value[] = [];
  const reader = <Reader useValue={useValue} seen={seen} />;
  renderToStaticMarkup(
    settings ? <AppSettingsProvider settings={settings}>{reader}</AppSettingsProvider> : reader,
  );
  return seen[0];
}

test("screens have sensible settings without an edition", () => {
  expect(read(useBrandName)).toBe("KIVO");
  expect(read(useVerificationMinAge)).toBe(13);
  expect(read(useEnableEliteAds)).toBe(false);
  expect(read(useListLayoutTypes)).toEqual([ListLayoutType.HORIZONTAL]);
  expect(read(() => usePostAdRenderingConditions("cars-for-sale"))).toHaveProperty("mileage");
  expect(read(() => usePostAdRenderingConditions())).toEqual({});
});

test("an empty list of layouts falls back, an empty list of enhancers stays", () => {
  expect(read(useListLayoutTypes, { listLayoutTypes: [] })).toEqual([ListLayoutType.HORIZONTAL]);
  const searchHitsEnhancers: [] = [];
  expect(read(useSearchHitsEnhancers, { searchHitsEnhancers })).toBe(searchHitsEnhancers);
});

test("addresses follow the language", () => {
  const settings: EditionSettings = {
    deliveryMoreInfoURL: { en: "/delivery" },
    contactSalesURL: { showOnProfile: false, ar: "/ar/sales" },
    termsAndConditionsConfig: {
      ar: { termsAndConditionsLink: "", privacyPolicyLink: "", deliveryTermsLink: "/ar/terms" },
    },
  };
  expect(read(useDeliveryMoreInfoURL, settings)).toBe("/delivery");
  expect(read(useContactSalesURL, settings)).toBeNull();
  i18n.language = "ar";
  expect(read(useDeliveryMoreInfoURL, settings)).toBeUndefined();
  expect(read(useDeliveryMoreInfoURL, { ...settings, deliveryMoreInfoURL: undefined })).toBe("/ar/terms");
  expect(read(useContactSalesURL, settings)).toBe("/ar/sales");
  expect(read(useRejectedAdHelpLink, settings)).toBe("");
});
