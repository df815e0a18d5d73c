import { expect, it, vi } from "vitest";
import { i18n } from "../i18n";
import { Currency, CurrencyUtils } from "./currency";
import { computeDefaultLanguage } from "./records";

it.each([
  [["fr-FR", "ar-LB", "en"], "ar"],
  [["fr-FR"], "en"],
  [[], "en"],
])("speaks the first offered language of %j: %s", (locales, language) => {
  expect(computeDefaultLanguage(locales, ["en", "ar"])).toBe(language);
});

it("labels currencies, and writes unknown ones in capitals", () => {
  expect(CurrencyUtils.localize(Currency.LBP, i18n)).toBe("LL");
  expect(CurrencyUtils.localize("eur", i18n)).toBe("EUR");
});

it("takes settings from the environment", async () => {
  vi.stubEnv("EXPO_PUBLIC_ORIGIN", "https://market.example");
  vi.stubEnv("EXPO_PUBLIC_HITS_PER_PAGE", "30");
  vi.stubEnv("EXPO_PUBLIC_AVAILABLE_CURRENCIES", "JOD, USD");
  vi.resetModules();
  const { BRANDING, ENVIRONMENT, KORDA_API } = await import("./records");
  expect(BRANDING).toMatchObject({ hitsPerPage: 30, currency: "JOD", availableCurrencies: ["JOD", "USD"] });
  expect(KORDA_API.url).toBe("https://market.example");
  expect(ENVIRONMENT.fallbackURLs).toHaveLength(5);
  vi.unstubAllEnvs();
});
