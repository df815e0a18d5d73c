import { displayInterstitialAction, InterstitialChannel } from "src/dfp/actions";
import type { RouteHistory } from "src/navigation";
import { MainRoutes } from "src/navigation/constants";
import { put } from "typed-redux-saga";

export function* searchScreenLoader(_params: unknown, history: RouteHistory) {
  yield* put(InterstitialChannel, displayInterstitialAction(MainRoutes.SEARCH_SCREEN, history));
}
