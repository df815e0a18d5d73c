import { createKordaFetchResourceSaga } from "src/api";
import { Resource, select, watchLatest } from "src/core";
import { selectIsUserAgent } from "src/session";
import type { SagaGenerator } from "typed-redux-saga";
import { UserAgenciesActions } from "./reducer";

const fetchUserAgencies = createKordaFetchResourceSaga(Resource.USER_AGENCIES, UserAgenciesActions);

export function* fetchUserAgenciesSaga(action: Parameters<typeof fetchUserAgencies>[0]): SagaGenerator<void> {
  if (yield* select(selectIsUserAgent)) {
    yield* fetchUserAgencies(action);
  }
}

export function* userAgenciesSaga(): SagaGenerator<void> {
  yield* watchLatest(UserAgenciesActions.FETCH, fetchUserAgenciesSaga);
}
