import { createKordaFetchResourceSaga } from "src/api";
import { Resource, watchLatest } from "src/core";
import { transformFullAd } from "src/domain";
import type { SagaGenerator } from "typed-redux-saga";
import { AdActions } from "../actions";

export const fetchAdSaga = createKordaFetchResourceSaga(Resource.AD, AdActions, {
  transformer: transformFullAd,
});

export function* adSaga(): SagaGenerator<void> {
  yield* watchLatest(AdActions.FETCH, fetchAdSaga);
}
