export { useCurrencyChoice, useExchangedPriceLabel, useOfferPriceLabels } from "./hooks";
export { computePriceDiffPercentage, roundThoundsUp } from "./prices";
export { exchangeRateReducer } from "./reducer";
export { exchangeRateSaga } from "./sagas";
