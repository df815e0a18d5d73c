import { buffers, channel } from "redux-saga";
import type { RouteHistory } from "src/navigation";
import type { AdFailure, Targeting } from "src/platform/displayAds";
import { InterstitialActions, SET_VISIBLE_AD_INDICES } from "./constants";
import type { InterstitialMessage } from "./types";

export const setVisibleAdIndices = (visibleIndices: readonly number[]) =>
  ({ type: SET_VISIBLE_AD_INDICES, visibleIndices }) as const;

/** The only way to the interstitial's worker: the messages below go here, not to the store. */
export const InterstitialChannel = channel<InterstitialMessage>(buffers.expanding(2));

export const requestInterstitialAction = (targeting: Targeting): InterstitialMessage => ({
  type: InterstitialActions.REQUEST_AD,
  targeting,
});

export const displayInterstitialAction = (
  currentRouteName: string,
  previousRoutes: RouteHistory,
): InterstitialMessage => ({
  type: InterstitialActions.DISPLAY_AD,
  currentRouteName,
  previousRoutes,
});

export const interstitialFailedToLoadAction = (event: AdFailure): InterstitialMessage => ({
  type: InterstitialActions.AD_FAILED_TO_LOAD,
  event,
});
