import { loadResource, ResourceFetchReason } from "src/api";
import { showNoInternetToast } from "src/connectivity";
import { ErrorTracker, Resource, syncTime } from "src/core";
import type { AppStateValue } from "src/platform/appLifecycle";
import { connectivity } from "src/platform/connectivity";
import { TrackingSessionPresenceChannel, UniqueLeadManager } from "src/tracking";
import { call, put, type SagaGenerator } from "typed-redux-saga";

function* returnToForeground(): SagaGenerator<void> {
  const { isInternetReachable } = yield* call(connectivity.fetch);
  if (isInternetReachable === false) {
    yield* call(showNoInternetToast);
    return;
  }
  yield* put(loadResource(Resource.REMOTE_CONFIG, ResourceFetchReason.BACKGROUND_REFRESH));
  yield* call(syncTime);
}

export function* appStateChangeSaga(state: AppStateValue): SagaGenerator<void> {
  yield* put(TrackingSessionPresenceChannel, state);
  try {
    if (state === "active") {
      yield* returnToForeground();
    } else {
      yield* call([UniqueLeadManager, UniqueLeadManager.serialize]);
    }
  } catch (error) {
    ErrorTracker.captureException(error);
  }
}
