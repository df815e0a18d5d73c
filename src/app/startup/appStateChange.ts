import {
  loadResource,
  ResourceFetchReason,
  retryLostEffects,
  selectAgedRefresh,
  selectEnableChatMaintenance,
  selectIsOnMaintenanceMode,
  selectNeedsUpdate,
} from "src/api";
import { showNoInternetToast } from "src/connectivity";
import { ErrorTracker, Resource, type RootState, select, syncTime } from "src/core";
import type { AppStateValue } from "src/platform/appLifecycle";
import { connectivity } from "src/platform/connectivity";
import { TrackingSessionPresenceChannel, UniqueLeadManager } from "src/tracking";
import { call, put, type SagaGenerator, spawn } from "typed-redux-saga";

/** Flags are asked for when they have aged, and at once by somebody whom the present ones keep out of the app. */
function selectFlagsRequest(state: RootState) {
  const isKeptOut =
    selectIsOnMaintenanceMode(state) || selectEnableChatMaintenance(state) || selectNeedsUpdate(state);
  return isKeptOut
    ? loadResource(Resource.REMOTE_CONFIG, ResourceFetchReason.BACKGROUND_REFRESH)
    : selectAgedRefresh(state, Resource.REMOTE_CONFIG);
}

function* returnToForeground(): SagaGenerator<void> {
  const { isInternetReachable } = yield* call(connectivity.fetch);
  if (isInternetReachable === false) {
    yield* call(showNoInternetToast);
    return;
  }
  // Detached: the next change must not cancel loads that left the queue.
  yield* spawn(retryLostEffects);
  const request = yield* select(selectFlagsRequest);
  if (request) {
    yield* put(request);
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
