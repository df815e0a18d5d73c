import { MainRoutes, MainTabRoutes } from "src/navigation";
import { interactions } from "src/platform/interactions";
import { readStoredTokensAhead } from "src/session/storedTokens";
import { call, delay, type SagaGenerator, spawn } from "typed-redux-saga";
import { prefetchScreen } from "../navigator/prefetchScreen";

/** Answers whether the home page will probably open first: whoever left no session behind sees the login. */
export function* prefetchFirstScreen(): SagaGenerator<boolean> {
  const { refreshToken } = yield* call(readStoredTokensAhead);
  yield* spawn(prefetchScreen, refreshToken ? MainTabRoutes.EXPLORE : MainRoutes.LOGIN);
  return Boolean(refreshToken);
}

/** Where most people go next, the likeliest first. */
const MAIN_ROAD = [
  MainTabRoutes.EXPLORE,
  MainRoutes.AD_DETAILS_SEARCH,
  MainRoutes.CATEGORIES,
  MainRoutes.SEARCH_SCREEN,
  MainRoutes.QUICK_FILTERS,
  MainTabRoutes.CHAT_INBOX,
  MainTabRoutes.MY_ADS,
  MainTabRoutes.MY_ACCOUNT,
];

/** Milliseconds. */
const TIME_FOR_THE_FIRST_SCREEN = 1500;

/** One screen after the other, so that none of it holds up a press. */
export function* prefetchMainRoad(): SagaGenerator<void> {
  yield* delay(TIME_FOR_THE_FIRST_SCREEN);
  for (const name of MAIN_ROAD) {
    yield* call(interactions.settled);
    yield* call(prefetchScreen, name);
  }
}
