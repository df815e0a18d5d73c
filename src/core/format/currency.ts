import { BRANDING, CurrencyUtils } from "../config";
import { _, useI18n } from "../i18n";

/** The label of the edition's currency in the active language. */
export const useLocalizedBrandingCurrency = (): string =>
  CurrencyUtils.localize(BRANDING.currency, useI18n());

/** An amount with its currency's label, in the order in which the active language says them. */
export const withCurrency = (formattedPrice: string, currency: string = BRANDING.currency): string =>
  _("{0} {formattedPrice}", { 0: CurrencyUtils.localize(currency, { _ }), formattedPrice });
