import { expect, it } from "vitest";
import { computePriceDiffPercentage, exchangePrice, listExchangeableCurrencies } from "./prices";

it.each([
  [15, 90, 2000, "LBP"],
  [100, 90, 9000, "LBP"],
  [5, 90, 1000, "LBP"],
  [0, 90, 0, "LBP"],
  [1.1, 90_000, 99_000, "LBP"],
  [12.5, 1, 12.5, "LBP"],
  [10, 0, 10, "USD"],
  [10, undefined, 10, "USD"],
])("%d dollars at a rate of %s read %d %s", (price, rate, amount, currency) => {
  expect(exchangePrice(price, { rates: { LBP: rate }, selectedCurrency: "LBP" })).toEqual({
    amount,
    currency,
  });
});

it.each([
  [80, 100, 20],
  [20, 30, 34],
  [57, 100, 43],
  [29, 100, 71],
  [null, 10, 0],
  [0, 10, 0],
  [5, 0, 0],
  [12, 10, 0],
])("%s in place of %d saves %d percent", (discountPrice, price, percentage) => {
  expect(computePriceDiffPercentage(discountPrice, price)).toBe(percentage);
});

it.each([
  [{ USD: 1, LBP: 90_000 }, ["USD", "LBP"]],
  [{ USD: 1 }, ["USD"]],
  [{}, ["USD"]],
])("with the rates %j, prices can be shown in %j", (rates, currencies) => {
  expect(listExchangeableCurrencies({ rates, selectedCurrency: "LBP" })).toEqual(currencies);
});
