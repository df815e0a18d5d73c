import {
  API,
  createKordaFetchResourceSaga,
  type FavoriteRecord,
  loadResource,
  ResourceFetchReason,
  selectAPI,
  selectIsResourceInErrorState,
  setResource,
  waitForResource,
} from "src/api";
import { type Command, type Outcome, runCommand } from "src/api/command";
import { _, AppError, Resource, type RootState, readEach, select, watchEvery, watchLatest } from "src/core";
import { AdUtils, type LiteAd, transformFullAdToLiteAd, transformLiteAd } from "src/domain";
import { showFailedOutcome } from "src/generic/toast";
import { alerts } from "src/platform/alerts";
import { selectUserExternalID } from "src/session";
import { call, delay, put, type SagaGenerator } from "typed-redux-saga";
import { FavoritesAction, type toggleFavorite } from "../actions";
import { selectFavorites, selectIsAdFavorite } from "../selectors";

type Tap = ReturnType<typeof toggleFavorite>;

const TAP_PAUSE = 250;
const LIST_IS_FULL = 412;

/** In the backend's order, without the ads that can no longer be found. */
function* fetchFromEsAndTransformFavorites(entries: readonly FavoriteRecord[]): SagaGenerator<LiteAd[]> {
  const identifiers = entries.map(({ adExternalID }) => adExternalID);
  const search = yield* selectAPI(API.ELASTIC_SEARCH);
  const hits = yield* call([search, search.fetchFavorites], identifiers);
  const found = new Map(readEach(hits, transformLiteAd).map((ad) => [ad.externalID, ad]));
  return identifiers.flatMap((externalID) => found.get(externalID) ?? []);
}

const fetchFavorites = createKordaFetchResourceSaga(Resource.FAVORITES, FavoritesAction, {
  transformer: fetchFromEsAndTransformFavorites,
});

const selectHasFailed = selectIsResourceInErrorState(Resource.FAVORITES);

/** It counts as known while it is asked for again, too. */
const selectIsListKnown = (state: RootState) => state.favorites.data !== null && !selectHasFailed(state);

function* isSignedIn(userExternalID: string): SagaGenerator<boolean> {
  return (yield* select(selectUserExternalID)) === userExternalID;
}

/** The backend only flips an ad, so nothing may be sent before its list is known. Answers whether it is. */
function* awaitList(userExternalID: string): SagaGenerator<boolean> {
  if (!(yield* select(selectIsListKnown))) {
    yield* waitForResource(Resource.FAVORITES);
  }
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

/** Answers where the ad stood in the list before. */
function* showHeart(ad: LiteAd, isWanted: boolean): SagaGenerator<number> {
  const position = (yield* select(selectFavorites)).findIndex(
    ({ externalID }) => externalID === ad.externalID,
  );
  if (isWanted !== position >= 0) {
    yield* place(ad, isWanted ? 0 : -1);
  }
  return position;
}

/** What the backend holds by now, whatever another device did meanwhile. */
function* isFavoriteOnServer(userExternalID: string, adExternalID: string): SagaGenerator<boolean> {
  const api = yield* selectAPI(API.KORDA);
  const records = yield* call([api, api.favorites], { userExternalID });
  return records.some((record) => record.adExternalID === adExternalID);
}

/** The backend only flips an ad, so whoever wants a state has to look first. */
const becomeFavorite = (userExternalID: string, adExternalID: string, isWanted: boolean): Command<true> => ({
  subject: `favorite/${userExternalID}/${adExternalID}`,
  content: isWanted,
  *send() {
    if ((yield* isFavoriteOnServer(userExternalID, adExternalID)) !== isWanted) {
      const api = yield* selectAPI(API.KORDA);
      yield* call([api, api.toggleFavorite], { userExternalID, adExternalID });
    }
    return true;
  },
  *look() {
    return (yield* isFavoriteOnServer(userExternalID, adExternalID)) === isWanted || null;
  },
});

const isListFull = (error: unknown) =>
  error instanceof AppError && error.extra().httpResponseStatus === LIST_IS_FULL;

const REFUSED = { status: "refused", error: null } as const;

function tellFailure(outcome: Outcome<true>): void {
  if (outcome.status === "refused" && isListFull(outcome.error)) {
    alerts.alert(_("Maximum number of favorite ads exceeded."));
  } else {
    // Nothing is lost by pressing again, so it need not be told whether the request or its answer got lost.
    showFailedOutcome(REFUSED, _("We couldn't save your favorite. Please try again."));
  }
}

/** Shows the heart as it is wanted at once, and as it was when that could not be kept. */
export function* toggleFavoriteSaga({ ad }: Tap): SagaGenerator<void> {
  const userExternalID = yield* select(selectUserExternalID);
  // The tap asks for the opposite of what the heart shows now, whatever the list turns out to hold.
  const isWanted = !(yield* select(selectIsAdFavorite, ad.externalID));
  if (!userExternalID) {
    return;
  }
  if (!(yield* awaitList(userExternalID))) {
    if (yield* isSignedIn(userExternalID)) {
      tellFailure(REFUSED);
    }
    return;
  }
  const liteAd = AdUtils.isFullAd(ad) ? transformFullAdToLiteAd(ad) : ad;
  const position = yield* showHeart(liteAd, isWanted);
  const outcome = yield* runCommand(becomeFavorite(userExternalID, ad.externalID, isWanted));
  // A refresh that began before may still bring the list as it was.
  yield* waitForResource(Resource.FAVORITES);
  if (!(yield* isSignedIn(userExternalID))) {
    return;
  }
  if (outcome.status === "done") {
    yield* showHeart(liteAd, isWanted);
  } else {
    yield* place(liteAd, position);
    tellFailure(outcome);
  }
}

/** Taps on one heart in quick succession count as one; those on the hearts of other ads do not disturb it. */
function* toggleOnce(tap: Tap, lastTaps: Map<string, Tap>): SagaGenerator<void> {
  const { externalID } = tap.ad;
  lastTaps.set(externalID, tap);
  yield* delay(TAP_PAUSE);
  if (lastTaps.get(externalID) === tap) {
    lastTaps.delete(externalID);
    yield* toggleFavoriteSaga(tap);
  }
}

export function* favoritesSaga(): SagaGenerator<void> {
  const lastTaps = new Map<string, Tap>();
  yield* watchLatest(FavoritesAction.FETCH, fetchFavorites);
  yield* watchEvery(FavoritesAction.TOGGLE_FAVORITE, (tap: Tap) => toggleOnce(tap, lastTaps));
}
