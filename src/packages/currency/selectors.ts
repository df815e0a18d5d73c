import { createResourceSelector } from "src/api";
import { BRANDING, Resource, type RootState } from "src/core";

export const selectExchangeRateData = createResourceSelector(Resource.EXCHANGE_RATE);

export const selectCurrentCurrency = (state: RootState): string =>
  selectExchangeRateData(state)?.selectedCurrency || BRANDING.currency;
