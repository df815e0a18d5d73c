import { BRANDING } from "src/core";
import type { ExchangeRate } from "src/domain";

const THOUSAND = 1000;

/** Drops the error of binary fractions, which would tip a rounding: 1.1 × 90,000 is 99,000 and no more. */
const exact = (value: number): number => Number(value.toFixed(6));

export const roundThoundsUp = (amount: number): number =>
  amount === 0 ? 0 : Math.max(THOUSAND, Math.ceil(exact(amount) / THOUSAND) * THOUSAND);

/** A price of the default currency in the selected one. While that has no rate the price stays what it is. */
export function exchangePrice(
  price: number,
  data: ExchangeRate | null,
): { amount: number; currency: string } {
  const rate = data?.rates?.[data.selectedCurrency];
  return data && rate
    ? { amount: rate === 1 ? price : roundThoundsUp(rate * price), currency: data.selectedCurrency }
    : { amount: price, currency: BRANDING.currency };
}

/** The currencies that prices can be shown in: the default one, and those that have a rate. */
export const listExchangeableCurrencies = (data: ExchangeRate | null): readonly string[] =>
  BRANDING.availableCurrencies.filter(
    (currency) => currency === BRANDING.currency || data?.rates?.[currency],
  );

/** The saving in whole percent, rounded up; 0 where there is none. */
export const computePriceDiffPercentage = (
  discountPrice: number | null | undefined,
  price: number,
): number =>
  discountPrice && price ? Math.max(0, 100 - Math.trunc(exact((discountPrice / price) * 100))) : 0;
