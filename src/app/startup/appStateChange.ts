import {
  loadResource,
  ResourceFetchReason,
  selectAgedRefresh,
  selectIsOnMaintenanceMode,
  selectNeedsUpdate,
} from "src/api";
import { showNoInternetToast } from "src/connectivity";
import { ErrorTracker, Resource, select, syncTime } from "src/core";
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
  // Whoever is kept out comes back to see whether that is over.
  const isKeptOut = (yield* select(selectIsOnMaintenanceMode)) || (yield* select(selectNeedsUpdate));
  const refresh = isKeptOut
    ? loadResource(Resource.REMOTE_CONFIG, ResourceFetchReason.BACKGROUND_REFRESH)
    : yield* select(selectAgedRefresh, Resource.REMOTE_CONFIG);
  if (refresh) {
    yield* put(refresh);
  }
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
