import {
  fetchRemoteConfig,
  loadResource,
  ResourceFetchReason,
  selectIsResourceFetchInSuccessState,
  selectRemoteConfigData,
} from "src/api";
import { applyRemoteSettings, ENVIRONMENT, ErrorTracker, Keycloak, KORDA_API, Resource } from "src/core";
import { analytics } from "src/platform/analytics";
import { call, delay, race, type SagaGenerator, select } from "typed-redux-saga";

const selectIsFetched = selectIsResourceFetchInSuccessState(Resource.REMOTE_CONFIG);

function* tryFetching(): SagaGenerator<boolean> {
  yield* call(
    fetchRemoteConfig,
    loadResource(Resource.REMOTE_CONFIG, ResourceFetchReason.FULL_FOREGROUND_REFRESH),
  );
  return yield* select(selectIsFetched);
}

/**
 * Fetches the flags from the backend, else from each fallback address in turn. The first address that works stays the
 * backend's for the rest of the run.
 */
export function* fetchRemoteConfigWithDomainValidation(): SagaGenerator<boolean> {
  if (yield* tryFetching()) {
    return true;
  }
  const { url } = KORDA_API;
  for (const fallback of ENVIRONMENT.fallbackURLs) {
    KORDA_API.url = fallback;
    if (yield* tryFetching()) {
      return true;
    }
  }
  KORDA_API.url = url;
  return false;
}

/** Milliseconds that the start spares for the analytics service. */
const LONGEST_WAIT = 1000;

/** Lays the remote settings over the build's own, and tells the identity server who analytics takes this device for. */
export function* healthCheckSaga(): SagaGenerator<void> {
  if (ENVIRONMENT.isE2E) {
    return;
  }
  const { settings } = yield* select(selectRemoteConfigData);
  yield* call(applyRemoteSettings, settings);
  try {
    const { identifier } = yield* race({
      identifier: call(analytics.getAppInstanceID),
      timeout: delay(LONGEST_WAIT),
    });
    if (identifier) {
      Keycloak.defaultRequestHeaders = { ...Keycloak.defaultRequestHeaders, "x-user-pseudo-id": identifier };
    }
  } catch (error) {
    ErrorTracker.captureException(error, { errorSource: "healthcheck-saga" });
  }
}
