import {
  createKordaFetchResourceSaga,
  loadResource,
  ResourceActionStatus,
  ResourceFetchReason,
  waitForResource,
} from "src/api";
import { Resource, select, watchLatest } from "src/core";
import type { FeaturedBusiness } from "src/domain";
import { selectIsUserAgent, selectUserExternalID } from "src/session";
import { join, type SagaGenerator, spawn } from "typed-redux-saga";
import { UserAgenciesActions } from "./reducer";
import { selectUserAgency } from "./selectors";

const fetchUserAgencies = createKordaFetchResourceSaga(Resource.USER_AGENCIES, UserAgenciesActions);

export function* fetchUserAgenciesSaga(action: Parameters<typeof fetchUserAgencies>[0]): SagaGenerator<void> {
  if (yield* select(selectIsUserAgent)) {
    yield* fetchUserAgencies(action);
  }
}

export function* userAgenciesSaga(): SagaGenerator<void> {
  yield* watchLatest(UserAgenciesActions.FETCH, fetchUserAgenciesSaga);
}

/** The user's agency, once the load that follows the sign-in has ended. A load that failed is tried again. */
export function* waitForAgency(): SagaGenerator<FeaturedBusiness | undefined> {
  yield* waitForResource(Resource.USER_AGENCIES);
  const status = yield* select((state) => state.userAgencies.fetch.status);
  const userExternalID = yield* select(selectUserExternalID);
  if (userExternalID && status !== ResourceActionStatus.SUCCESS) {
    const request = loadResource(Resource.USER_AGENCIES, ResourceFetchReason.FOREGROUND_REFRESH, {
      userExternalID,
    });
    // Detached: cancelled with its caller, the fetch would leave the slice loading for ever.
    yield* join(yield* spawn(fetchUserAgenciesSaga, request));
    yield* waitForResource(Resource.USER_AGENCIES);
  }
  return yield* select(selectUserAgency);
}
