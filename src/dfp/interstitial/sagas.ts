import { ErrorTracker, isIOS } from "src/core";
import { MainRoutes, MainTabRoutes } from "src/navigation/constants";
import { type InterstitialEvent, interstitial, NO_FILL, SIMULATOR_ID } from "src/platform/displayAds";
import { statusBar } from "src/platform/statusBar";
import { take } from "typed-redux-saga";
import { InterstitialChannel, interstitialFailedToLoadAction } from "../actions";
import { computeSitePath } from "../adUnits";
import { InterstitialActions, InterstitialStatus } from "../constants";
import type { DisplayInterstitialMessage, InterstitialMessage } from "../types";

const SHOWN_AT: readonly string[] = [
  MainRoutes.AD_DETAILS_SEARCH,
  MainRoutes.SEARCH_SCREEN,
  MainTabRoutes.EXPLORE,
];
const SHOWN_AFTER: readonly string[] = [
  MainRoutes.SEARCH_SCREEN,
  MainRoutes.AD_DETAILS_SEARCH,
  MainRoutes.FILTERS_SCREEN,
  MainRoutes.LOCATIONS_FILTER,
  MainRoutes.SORT_SCREEN,
];

function setStatusBarHidden(hidden: boolean): void {
  if (isIOS()) {
    statusBar.setHidden(hidden);
  }
}

export function displayInterstitial({ currentRouteName, previousRoutes }: DisplayInterstitialMessage): void {
  const origin = previousRoutes.at(-1);
  if (origin && SHOWN_AT.includes(currentRouteName) && SHOWN_AFTER.includes(origin.name)) {
    setStatusBarHidden(true);
    interstitial.showAd();
  }
}

function passOn(event: InterstitialEvent): void {
  if (event.type === "failedToLoad") {
    InterstitialChannel.put(interstitialFailedToLoadAction(event.failure));
  } else if (event.type === "loaded") {
    InterstitialChannel.put({ type: InterstitialActions.AD_LOADED });
  } else {
    setStatusBarHidden(false);
    if (event.type === "closed") {
      InterstitialChannel.put({ type: InterstitialActions.AD_CLOSED });
    }
  }
}

/** Acts on the message and answers the next status. Nothing asks again after a real failure. */
function handleMessage(status: InterstitialStatus, message: InterstitialMessage): InterstitialStatus {
  switch (message.type) {
    case InterstitialActions.REQUEST_AD:
      if (status !== InterstitialStatus.CAN_REQUEST) {
        return status;
      }
      interstitial.setTargeting(message.targeting);
      interstitial.requestAd();
      return InterstitialStatus.LOADING;
    case InterstitialActions.AD_LOADED:
      return InterstitialStatus.LOADED;
    case InterstitialActions.AD_CLOSED:
      return InterstitialStatus.CAN_REQUEST;
    case InterstitialActions.AD_FAILED_TO_LOAD:
      return message.event.code === NO_FILL ? InterstitialStatus.CAN_REQUEST : InterstitialStatus.FAILED;
    case InterstitialActions.DISPLAY_AD:
      if (status === InterstitialStatus.LOADED) {
        displayInterstitial(message);
      }
      return status;
    default:
      return status;
  }
}

export function* interstitialSaga() {
  interstitial.setTestDevices([SIMULATOR_ID]);
  interstitial.setAdUnitID(`${computeSitePath()}/interstitial`);
  const stopListening = interstitial.onEvent(passOn);
  try {
    let status: InterstitialStatus = InterstitialStatus.CAN_REQUEST;
    while (true) {
      const message = yield* take(InterstitialChannel);
      try {
        status = handleMessage(status, message);
      } catch (error) {
        ErrorTracker.captureException(error);
      }
    }
  } finally {
    stopListening();
  }
}
