import { buffers, channel } from "redux-saga";
import { AppStates, watchLatest } from "src/core";
import { delay, type SagaGenerator } from "typed-redux-saga";

/** Milliseconds in the foreground after which somebody counts as engaged. */
const ENGAGED_AFTER = 60_000;

/** Every state that the app enters. */
export const TrackingSessionPresenceChannel = channel<string>(buffers.expanding(2));

let isActive = false;

export const getIsTrackingSessionActive = (): boolean => isActive;

function* handlePresenceChange(state: string): SagaGenerator<void> {
  if (state === AppStates.ACTIVE) {
    yield* delay(ENGAGED_AFTER);
  }
  isActive = state === AppStates.ACTIVE;
}

export function* sessionTrackingMonitorSaga(): SagaGenerator<void> {
  yield* watchLatest(TrackingSessionPresenceChannel, handlePresenceChange);
}
