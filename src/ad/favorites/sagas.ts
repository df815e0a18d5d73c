import type { Task } from "redux-saga";
import {
  API,
  createKordaFetchResourceSaga,
  type FavoriteRecord,
  loadResource,
  ResourceFetchReason,
  selectAPI,
  selectIsResourceFetchInSuccessState,
  setResource,
  waitForResource,
} from "src/api";
import { _, AppError, contained, Resource, select, watchDebounced, watchLatest } from "src/core";
import { type Ad, AdUtils, type LiteAd, transformFullAdToLiteAd, transformLiteAd } from "src/domain";
import { alerts } from "src/platform/alerts";
import { selectUserExternalID } from "src/session";
import { call, fork, join, put, type SagaGenerator } from "typed-redux-saga";
import { FavoritesAction, type toggleFavorite } from "../actions";
import { selectFavorites, selectIsAdFavorite } from "../selectors";

const TAP_PAUSE = 250;
const LIST_IS_FULL = 412;

/** In the backend's order, without the ads that can no longer be found. */
function* fetchFromEsAndTransformFavorites(entries: readonly FavoriteRecord[]): SagaGenerator<LiteAd[]> {
  const identifiers = entries.map(({ adExternalID }) => adExternalID);
  const search = yield* selectAPI(API.ELASTIC_SEARCH);
  const hits = yield* call([search, search.fetchFavorites], identifiers);
  const found = new Map(hits.map((hit) => [hit.externalID, transformLiteAd(hit)]));
  return identifiers.flatMap((externalID) => found.get(externalID) ?? []);
}

const fetchFavorites = createKordaFetchResourceSaga(Resource.FAVORITES, FavoritesAction, {
  transformer: fetchFromEsAndTransformFavorites,
});

const selectIsListKnown = selectIsResourceFetchInSuccessState(Resource.FAVORITES);

function* isSignedIn(userExternalID: string): SagaGenerator<boolean> {
  return (yield* select(selectUserExternalID)) === userExternalID;
}

/** The backend only flips an ad, so nothing may be sent before its list is known. Answers whether it is. */
function* awaitList(userExternalID: string): SagaGenerator<boolean> {
  yield* waitForResource(Resource.FAVORITES);
  if (!(yield* select(selectIsListKnown)) && (yield* isSignedIn(userExternalID))) {
    const { BACKGROUND_REFRESH } = ResourceFetchReason;
    yield* call(fetchFavorites, loadResource(Resource.FAVORITES, BACKGROUND_REFRESH, { userExternalID }));
    // A list opened meanwhile has asked again, and then that answer counts.
    yield* waitForResource(Resource.FAVORITES);
  }
  return (yield* select(selectIsListKnown)) && (yield* isSignedIn(userExternalID));
}

/** Puts the ad at that place of the list, or takes it out for -1, and leaves the other ads alone. */
function* place(ad: LiteAd, position: number): SagaGenerator<void> {
  const list = (yield* select(selectFavorites)).filter(({ externalID }) => externalID !== ad.externalID);
  if (position >= 0) {
    list.splice(position, 0, ad);
  }
  yield* put(setResource(Resource.FAVORITES, list));
}

function* setFavorite(ad: Ad, isWanted: boolean, userExternalID: string): SagaGenerator<void> {
  if (!(yield* awaitList(userExternalID))) {
    return;
  }
  const position = (yield* select(selectFavorites)).findIndex(
    ({ externalID }) => externalID === ad.externalID,
  );
  if (isWanted === position >= 0) {
    return;
  }
  const liteAd = AdUtils.isFullAd(ad) ? transformFullAdToLiteAd(ad) : ad;
  yield* place(liteAd, isWanted ? 0 : -1);
  try {
    const api = yield* selectAPI(API.KORDA);
    yield* call([api, api.toggleFavorite], { userExternalID, adExternalID: ad.externalID });
  } catch (error) {
    if (yield* isSignedIn(userExternalID)) {
      yield* place(liteAd, position);
    }
    if (!(error instanceof AppError && error.extra().httpResponseStatus === LIST_IS_FULL)) {
      throw error;
    }
    alerts.alert(_("Maximum number of favorite ads exceeded."));
  }
}

/** The calls for one ad go one after another: were an earlier flip to fail later, the next would do the opposite. */
export function* toggleFavoriteSaga(
  { ad }: ReturnType<typeof toggleFavorite>,
  lastCalls: Map<string, Task>,
): SagaGenerator<void> {
  const userExternalID = yield* select(selectUserExternalID);
  // The tap asks for the opposite of what the heart shows now, whatever the list turns out to hold.
  const isWanted = !(yield* select(selectIsAdFavorite, ad.externalID));
  const earlier = lastCalls.get(ad.externalID);
  if (userExternalID) {
    const task = yield* fork(function* () {
      if (earlier) {
        yield* join(earlier);
      }
      yield* contained(setFavorite)(ad, isWanted, userExternalID);
    });
    lastCalls.set(ad.externalID, task);
  }
}

export function* favoritesSaga(): SagaGenerator<void> {
  const lastCalls = new Map<string, Task>();
  yield* watchLatest(FavoritesAction.FETCH, fetchFavorites);
  yield* watchDebounced(
    TAP_PAUSE,
    FavoritesAction.TOGGLE_FAVORITE,
    (tap: ReturnType<typeof toggleFavorite>) => toggleFavoriteSaga(tap, lastCalls),
  );
}
