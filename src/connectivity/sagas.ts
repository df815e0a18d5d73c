import { eventChannel } from "redux-saga";
import { retryOfflineEffects } from "src/api";
import { _, KORDA_API, watchLatest } from "src/core";
import { Toast, type ToastRecord } from "src/generic";
import { getCurrentRoute, MainRoutes } from "src/navigation";
import { connectivity } from "src/platform/connectivity";
import { call, type SagaGenerator, spawn } from "typed-redux-saga";
import { bringsConnection, InternetTransitionEvent } from "./constants";

const REACHABILITY_TIMEOUT = 180_000;
const OFFLINE_TOAST_TIME = 6000;

function classify(before: boolean | null, now: boolean): InternetTransitionEvent {
  if (before === null) {
    return now ? InternetTransitionEvent.INITIAL_TO_ONLINE : InternetTransitionEvent.INITIAL_TO_OFFLINE;
  }
  return now ? InternetTransitionEvent.OFFLINE_TO_ONLINE : InternetTransitionEvent.ONLINE_TO_OFFLINE;
}

export function createNetInfoStateChannel() {
  let isReachable: boolean | null = null;
  let knownRenewals: number | undefined;
  return eventChannel<InternetTransitionEvent>((emit) =>
    connectivity.onChange(({ isInternetReachable, renewals }) => {
      if (isInternetReachable === null) {
        return;
      }
      const before = { isReachable, knownRenewals };
      [isReachable, knownRenewals] = [isInternetReachable, renewals];
      if (isReachable !== before.isReachable) {
        emit(classify(before.isReachable, isReachable));
      } else if (renewals !== before.knownRenewals) {
        emit(InternetTransitionEvent.RENEWED);
      }
    }),
  );
}

/** The no-internet screen says it all by itself. */
function showToast(toast: ToastRecord): void {
  if (getCurrentRoute() !== MainRoutes.NO_INTERNET) {
    Toast.show(toast);
  }
}

export function showNoInternetToast(): void {
  showToast({
    type: "error",
    text1: _("Oops!"),
    text2: _("The internet connection appears to be offline"),
    visibilityTime: OFFLINE_TOAST_TIME,
  });
}

const showBackOnlineToast = () => showToast({ type: "success", text2: _("You're back online!") });

export function* netInfoStateChangeSaga(transition: InternetTransitionEvent): SagaGenerator<void> {
  if (transition === InternetTransitionEvent.ONLINE_TO_OFFLINE) {
    yield* call(Toast.hide);
    yield* call(showNoInternetToast);
  } else if (transition === InternetTransitionEvent.OFFLINE_TO_ONLINE) {
    yield* call(Toast.hide);
    yield* call(showBackOnlineToast);
  }
  if (bringsConnection(transition)) {
    // Detached: the next change of a flapping connection must not cancel loads that left the queue.
    yield* spawn(retryOfflineEffects, transition === InternetTransitionEvent.RENEWED);
  }
}

/** Tells when the connection drops and comes back, and loads again what failed meanwhile or with another connection. */
export function* internetSaga(): SagaGenerator<void> {
  yield* call(connectivity.configure, {
    reachabilityLongTimeout: REACHABILITY_TIMEOUT,
    getSite: () => KORDA_API.url,
  });
  const channel = yield* call(createNetInfoStateChannel);
  yield* watchLatest(channel, netInfoStateChangeSaga);
}
