/*
 * Keeps the live scores flowing while the feature is on: actions from the socket's channel are put
 * into the store, and changes of the app's state are passed to the socket.
 */
import { selectEnableCricketWidget } from "src/api";
import { createAppStateChannel, ErrorTracker, select, watchLatest } from "src/core";
import { call, put, type SagaGenerator, take } from "typed-redux-saga";
import { setError } from "./actions";
import type { SocketManager } from "./SocketManager";

function* followScores(manager: SocketManager): SagaGenerator<void> {
  const messages = manager.initialize();
  const appStates = createAppStateChannel();
  try {
    yield* watchLatest(appStates, function* (state: string) {
      yield* call(() => manager.handleAppStateChange(state));
    });
    while (true) {
      yield* put(yield* take(messages));
    }
  } finally {
    // Runs on cancellation and on errors too. Closing the channel also closes the socket.
    messages.close();
    appStates.close();
  }
}

/** The flag is read once, at the start. The socket client is fetched only when it is on. */
export function* cricketWidgetSaga(): SagaGenerator<void> {
  if (!(yield* select(selectEnableCricketWidget))) {
    return;
  }
  try {
    const client = yield* call(() => import("./SocketManager"));
    yield* call(followScores, new client.SocketManager());
  } catch (error) {
    // A failed import and an error while following the scores both end here: the status becomes
    // failed, and this saga does not start again by itself.
    ErrorTracker.captureException(error);
    yield* put(setError());
  }
}
