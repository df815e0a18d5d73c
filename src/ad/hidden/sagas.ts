import {
  createLocalStorageCreationResourceSaga,
  createLocalStorageFetchResourceSaga,
  createResource,
  loadResource,
  ResourceFetchReason,
} from "src/api";
import { Resource, select, watchLatest } from "src/core";
import { goBack } from "src/navigation";
import { selectUserExternalID } from "src/session";
import { call, type SagaGenerator } from "typed-redux-saga";
import { type hideAd, LocalHiddenAdsActions } from "../actions";
import { getAdOnTop } from "../openPages";

const KEY = Resource.LOCAL_HIDDEN_ADS;

const fetchLocalHiddenAds = createLocalStorageFetchResourceSaga(KEY, LocalHiddenAdsActions);
const storeLocalHiddenAds = createLocalStorageCreationResourceSaga(KEY, LocalHiddenAdsActions);

/** Reads the list of whoever is signed in, or the one that is kept for strangers. */
export function* fetchLocalHiddenAdsForUserSaga(): SagaGenerator<void> {
  const userExternalID = yield* select(selectUserExternalID);
  yield* call(
    fetchLocalHiddenAds,
    loadResource(KEY, ResourceFetchReason.FOREGROUND_REFRESH, { userExternalID }),
  );
}

function* appendAdAndNavigate({ adExternalID }: ReturnType<typeof hideAd>): SagaGenerator<void> {
  const userExternalID = yield* select(selectUserExternalID);
  yield* call(storeLocalHiddenAds, createResource(KEY, { adExternalID, userExternalID }));
  if (getAdOnTop() === adExternalID) {
    goBack();
  }
}

export function* localHiddenAdsSagas(): SagaGenerator<void> {
  yield* watchLatest(LocalHiddenAdsActions.CREATE, storeLocalHiddenAds);
  yield* watchLatest(LocalHiddenAdsActions.APPEND_AND_NAVIGATE, appendAdAndNavigate);
  yield* watchLatest(LocalHiddenAdsActions.FETCH, fetchLocalHiddenAds);
}
