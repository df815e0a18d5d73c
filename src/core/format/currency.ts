import { BRANDING, CurrencyUtils } from "../config";
import { useI18n } from "../i18n";

/** The label of the edition's currency in the active language. */
export const useLocalizedBrandingCurrency = (): string =>
  CurrencyUtils.localize(BRANDING.currency, useI18n());
