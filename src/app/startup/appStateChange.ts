import { loadResource, ResourceFetchReason } from "src/api";
import { showNoInternetToast } from "src/connectivity";
import { ErrorTracker, Resource, syncTime } from "src/core";
import type { AppStateValue } from "src/platform/appLifecycle";
import { connectivity } from "src/platform/connectivity";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { pendingStep } from "../pending";

const reportPresence = pendingStep("tracking", "TrackingSessionPresenceChannel");
const saveUniqueLeads = pendingStep("tracking", "UniqueLeadManager.serialize");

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
  yield* call(reportPresence, state);
  try {
    if (state === "active") {
      yield* returnToForeground();
    } else {
      yield* call(saveUniqueLeads);
    }
  } catch (error) {
    ErrorTracker.captureException(error);
  }
}
