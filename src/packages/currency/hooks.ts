import { _, CurrencyUtils, formatNumber, useI18n, useSelector } from "src/core";
import { exchangePrice } from "./prices";
import { selectCurrentCurrency, selectExchangeRateData } from "./selectors";

export const useSelectedCurrency = () => useSelector(selectCurrentCurrency);

/** A price of the default currency as text in the preferred one; empty for no price. */
export function useExchangedPriceLabel(price: number | null | undefined): string {
  const i18n = useI18n();
  const rates = useSelector(selectExchangeRateData);
  if (price === null || price === undefined) {
    return "";
  }
  const { amount, currency } = exchangePrice(price, rates);
  return _("{0} {formattedPrice}", {
    0: CurrencyUtils.localize(currency, i18n),
    formattedPrice: formatNumber(amount),
  });
}
