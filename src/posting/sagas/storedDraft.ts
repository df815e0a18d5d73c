import {
  _,
  AppStates,
  computeDraftAdKey,
  createAppStateChannel,
  getI18n,
  SecureStorage,
  select,
  watchEvery,
} from "src/core";
import { createDraftPhotos, type DraftAd, getUploadedPhotos } from "src/domain";
import { createStorageNotice } from "src/generic/toast";
import { selectUserExternalID } from "src/session";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { updateDraftAd } from "../actions";
import { selectDraftAdCategory, selectDraftAdResource } from "../selectors";
import { recogniseSentAd } from "./saveAd";

/** Each user has one draft in each language, which outlasts a logout; nobody has none. */
function* computeStorageKey(): SagaGenerator<string | null> {
  const userExternalID = yield* select(selectUserExternalID);
  return userExternalID ? computeDraftAdKey(userExternalID, getI18n().language) : null;
}

const noteStorage = createStorageNotice(() => _("Your unfinished ad could not be saved"));

function* store(draft: DraftAd | null): SagaGenerator<void> {
  const key = yield* computeStorageKey();
  if (key) {
    noteStorage(yield* call(SecureStorage.storeSensitiveData, key, JSON.stringify(draft)));
  }
}

/** Leaves out what the account adds: its ways of contact may be others when the draft comes back. */
export function* persistDraftAdSaga(): SagaGenerator<void> {
  yield* store(yield* select(selectDraftAdResource));
}

export function* clearDraftAdSaga(): SagaGenerator<void> {
  yield* store(null);
}

/** Stores the draft unasked. An empty one never takes the place of what the device holds. */
export function* keepDraftSaga(): SagaGenerator<void> {
  if (yield* select(selectDraftAdCategory)) {
    yield* persistDraftAdSaga();
  }
}

export function* keepDraftInBackground(): SagaGenerator<void> {
  yield* watchEvery(createAppStateChannel(), function* (state: string) {
    if (state !== AppStates.ACTIVE) {
      yield* keepDraftSaga();
    }
  });
}

/** Brings back the signed-in user's stored draft, unless the store holds one. */
export function* preloadDraftAdSaga(): SagaGenerator<void> {
  const key = yield* computeStorageKey();
  if (!key || (yield* select(selectDraftAdResource))) {
    return;
  }
  const text = yield* call(SecureStorage.getSensitiveData, key);
  const stored: DraftAd | null = text && JSON.parse(text);
  const isStillWanted = key === (yield* computeStorageKey()) && !(yield* select(selectDraftAdResource));
  if (stored && isStillWanted) {
    // The picked files may be gone by now: only what was uploaded can be shown and published.
    const photos = getUploadedPhotos(stored.photos).map((photo) => ({ ...photo, src: photo.url }));
    yield* put(updateDraftAd({ ...stored, photos: createDraftPhotos(photos) }));
  }
}

export function* goOnWithStoredDraft(): SagaGenerator<void> {
  yield* preloadDraftAdSaga();
  yield* recogniseSentAd();
}
