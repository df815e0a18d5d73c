import { createKordaFetchResourceSaga } from "src/api";
import { Resource, watchLatest } from "src/core";
import type { SagaGenerator } from "typed-redux-saga";
import { AdMetricsActions } from "../actions";

export const fetchAdMetrics = createKordaFetchResourceSaga(Resource.AD_METRICS, AdMetricsActions);

export function* adMetricsSaga(): SagaGenerator<void> {
  yield* watchLatest(AdMetricsActions.FETCH, fetchAdMetrics);
}
