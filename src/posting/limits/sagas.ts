import { createKordaFetchResourceSaga } from "src/api";
import { Resource, watchLatest } from "src/core";
import type { SagaGenerator } from "typed-redux-saga";
import { AdLimitsActions } from "../actions";

export const fetchAdLimitsSaga = createKordaFetchResourceSaga(Resource.AD_LIMITS, AdLimitsActions);

export function* adLimitsSaga(): SagaGenerator<void> {
  yield* watchLatest(AdLimitsActions.FETCH, fetchAdLimitsSaga);
}
