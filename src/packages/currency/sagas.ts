import { createHydrateResourceSaga, createKordaFetchResourceSaga } from "src/api";
import { Resource, watchLatest } from "src/core";
import { transformExchangeRate } from "src/domain";
import type { SagaGenerator } from "typed-redux-saga";
import { ExchangeRateActions } from "../actions";

const fetchExchangeRateSaga = createKordaFetchResourceSaga(Resource.EXCHANGE_RATE, ExchangeRateActions, {
  persist: true,
  transformer: transformExchangeRate,
});
const hydrateExchangeRateSaga = createHydrateResourceSaga(Resource.EXCHANGE_RATE, ExchangeRateActions);

export function* exchangeRateSaga(): SagaGenerator<void> {
  yield* watchLatest(ExchangeRateActions.FETCH, fetchExchangeRateSaga);
  yield* watchLatest(ExchangeRateActions.HYDRATE, hydrateExchangeRateSaga);
}
