import { createResourceSelector } from "src/api";
import { Resource } from "src/core";

export const selectExchangeRateData = createResourceSelector(Resource.EXCHANGE_RATE);
