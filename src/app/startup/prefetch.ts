import { MainRoutes, MainTabRoutes } from "src/navigation";
import { readStoredTokensAhead } from "src/session/sagas";
import { call, delay, type SagaGenerator } from "typed-redux-saga";
import { prefetchScreen } from "../navigator/prefetchScreen";

/** Whoever left a session behind will probably see the home page, everybody else the login. */
export function* prefetchFirstScreen(): SagaGenerator<void> {
  const { refreshToken } = yield* call(readStoredTokensAhead);
  yield* call(prefetchScreen, refreshToken ? MainTabRoutes.EXPLORE : MainRoutes.LOGIN);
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
    yield* call(prefetchScreen, name);
  }
}
