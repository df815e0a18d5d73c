import {
  _,
  AppStates,
  computeDraftAdKey,
  createAppStateChannel,
  getI18n,
  SecureStorage,
  Storage,
  StorageKeys,
  select,
  watchEvery,
} from "src/core";
import {
  createDraftPhotos,
  type DraftAd,
  getDraftPhotos,
  getUploadedPhotos,
  type ImageUploadData,
  transformPickerImageDataToImageUploadData,
} from "src/domain";
import { createStorageNotice } from "src/generic/toast";
import { alerts } from "src/platform/alerts";
import type { AbandonedPhoto } from "src/platform/imagePicker";
import { selectIsUserAgent, selectUserExternalID } from "src/session";
import { call, put, type SagaGenerator, spawn } from "typed-redux-saga";
import { updateDraftAd, updateDraftAdField } from "../actions";
import { selectDraftAdCategory, selectDraftAdResource } from "../selectors";
import { forgetOutcome, readOutcome } from "./awaitedPhoto";
import { createPhotoName, uploadInTurn } from "./photos";
import { recogniseSentAd } from "./saveAd";

/** Each user has one draft in each language; nobody has none. */
function* computeStorageKey(): SagaGenerator<string | null> {
  const userExternalID = yield* select(selectUserExternalID);
  return userExternalID ? computeDraftAdKey(userExternalID, getI18n().language) : null;
}

const noteStorage = createStorageNotice(() => _("Your unfinished ad could not be saved"));

function* store(draft: DraftAd | null): SagaGenerator<void> {
  const key = yield* computeStorageKey();
  if (key) {
    noteStorage(yield* call(Storage.storeData, key, draft));
    if (!draft) {
      yield* call(SecureStorage.resetSensitiveData, key);
    }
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

/** Drafts wait for their owners' return, but whoever uses the device meanwhile can't read them. */
export function* sealDraftsSaga(): SagaGenerator<void> {
  const userExternalID = yield* select(selectUserExternalID);
  const keys = yield* call(Storage.findKeys, `${StorageKeys.DRAFT_AD}-`);
  for (const key of keys.filter((one) => !userExternalID || !one.endsWith(`-${userExternalID}`))) {
    const draft = yield* call(Storage.getData, key);
    yield* call(SecureStorage.storeSensitiveData, key, JSON.stringify(draft));
  }
}

function* readDraft(key: string): SagaGenerator<DraftAd | null> {
  const draft = yield* call(Storage.getData<DraftAd>, key);
  return draft ?? JSON.parse((yield* call(SecureStorage.getSensitiveData, key)) ?? "null");
}

function* createTakenPhotos(outcome: AbandonedPhoto | undefined): SagaGenerator<ImageUploadData[]> {
  if (typeof outcome !== "object") {
    return [];
  }
  const externalID = yield* createPhotoName();
  return [transformPickerImageDataToImageUploadData({ url: outcome.path, externalID })];
}

/** Brings back the signed-in user's stored draft, unless the store holds one. */
export function* preloadDraftAdSaga(): SagaGenerator<void> {
  const key = yield* computeStorageKey();
  if (!key || (yield* select(selectDraftAdResource))) {
    return;
  }
  const stored = yield* readDraft(key);
  const outcome = yield* call(readOutcome, key);
  const isStillWanted = key === (yield* computeStorageKey()) && !(yield* select(selectDraftAdResource));
  if (stored && isStillWanted) {
    // The picked files may be gone by now: only what was uploaded can be shown and published.
    const photos = getUploadedPhotos(stored.photos).map((photo) => ({ ...photo, src: photo.url }));
    const unsent = getDraftPhotos(stored.photos).length - photos.length + (outcome === "lost" ? 1 : 0);
    const lostPhotos = (stored.lostPhotos ?? 0) + unsent;
    const taken = yield* createTakenPhotos(outcome);
    const draft = { ...stored, photos: createDraftPhotos([...photos, ...taken]), lostPhotos };
    // Posting would make a number that was typed back then the account's.
    const contactInfo = { ...stored.contactInfo, mobile: undefined };
    yield* put(updateDraftAd((yield* select(selectIsUserAgent)) ? draft : { ...draft, contactInfo }));
    yield* spawn(uploadInTurn, taken);
  }
  if (outcome && isStillWanted) {
    yield* keepDraftSaga();
    yield* call(forgetOutcome);
  }
}

/** Brings the draft back for its form, and says what is missing in it. */
export function* preloadDraftForForm(): SagaGenerator<void> {
  yield* preloadDraftAdSaga();
  const count = (yield* select(selectDraftAdResource))?.lostPhotos;
  if (count) {
    yield* put(updateDraftAdField("lostPhotos", 0));
    alerts.alert(
      _(
        "{count, plural, one {# photo has} two {# photos have} few {# photos have} many {# photos have} other {# photos have}} to be picked again",
        { count },
      ),
      _("The upload had not finished."),
      [{ text: _("OK") }],
    );
  }
}

export function* goOnWithStoredDraft(): SagaGenerator<void> {
  yield* preloadDraftAdSaga();
  yield* recogniseSentAd();
}
