import { formatNumber, useSelector, withCurrency } from "src/core";
import type { PackageOffer } from "src/domain";
import { exchangePrice } from "./prices";
import { selectCurrentCurrency, selectExchangeRateData } from "./selectors";

export const useSelectedCurrency = () => useSelector(selectCurrentCurrency);

/** A price of the default currency as text in the preferred one; empty for no price. */
export function useExchangedPriceLabel(price: number | null | undefined): string {
  const rates = useSelector(selectExchangeRateData);
  if (price === null || price === undefined) {
    return "";
  }
  const { amount, currency } = exchangePrice(price, rates);
  return withCurrency(formatNumber(amount), currency);
}

/** What an offer costs, and what it would cost without its discount; that is empty when there is none. */
export function useOfferPriceLabels({ price, discountPrice }: Pick<PackageOffer, "price" | "discountPrice">) {
  const isReduced = Boolean(discountPrice) && discountPrice !== price;
  return {
    priceLabel: useExchangedPriceLabel(isReduced ? discountPrice : price),
    fullPriceLabel: useExchangedPriceLabel(isReduced ? price : null),
  };
}
