import { watchDebounced, watchEvery, watchLatest, watchLeading } from "src/core";
import { SessionActionKey } from "src/session/constants";
import type { SagaGenerator } from "typed-redux-saga";
import { DraftAdActions, FreeAdUndertakingChannel, PreviewAdActionChannel } from "../actions";
import { catchUpWithAd } from "./catchUp";
import { beginAdSaga, goToCreateAd, goToEditAd } from "./entrances";
import { retryImageUpload, uploadImagesSaga } from "./photos";
import { handleFreeAdUndertakingActions, handlePreviewAdActionSaga } from "./preview";
import { sellSaga } from "./publish";
import {
  clearDraftAdSaga,
  goOnWithStoredDraft,
  keepDraftInBackground,
  keepDraftSaga,
  persistDraftAdSaga,
  sealDraftsSaga,
} from "./storedDraft";
import { submitAdSaga } from "./submitForm";

/** Milliseconds without a change after which the draft is stored: a crash or an ended session gives no warning. */
const TYPING_PAUSE = 400;
const DRAFT_CHANGES = [
  DraftAdActions.UPDATE_DRAFT_AD_KEY,
  DraftAdActions.INSERT_PHOTOS,
  DraftAdActions.REMOVE_PHOTO,
  DraftAdActions.REORDER_PHOTOS,
];

export function* draftAdSaga(): SagaGenerator<void> {
  yield* watchLatest(DraftAdActions.EDIT_AD, goToEditAd);
  yield* watchLatest(DraftAdActions.BEGIN_AD, beginAdSaga);
  yield* watchLatest(DraftAdActions.CREATE_AD, goToCreateAd);
  yield* watchLeading(DraftAdActions.CATCH_UP, catchUpWithAd);
  yield* watchLeading(DraftAdActions.CREATE, sellSaga);
  yield* watchEvery(DraftAdActions.UPLOAD_PHOTOS, uploadImagesSaga);
  yield* watchEvery(DraftAdActions.RETRY_PHOTO_UPLOAD, retryImageUpload);
  // Once its ad is saved, a draft that the device still held as unfinished would be posted a second time.
  yield* watchEvery([DraftAdActions.PERSIST_DRAFT_AD, DraftAdActions.INSERT], persistDraftAdSaga);
  yield* watchEvery(DraftAdActions.CLEAR_DRAFT_AD, clearDraftAdSaga);
  yield* watchEvery(DraftAdActions.SUBMIT_AD, submitAdSaga);
  yield* watchLeading(FreeAdUndertakingChannel, handleFreeAdUndertakingActions);
  yield* watchLatest(SessionActionKey.STORE, goOnWithStoredDraft);
  // Another tab may leave a draft behind.
  yield* watchEvery([SessionActionKey.RESET, SessionActionKey.STORE], sealDraftsSaga);
  yield* watchLatest(PreviewAdActionChannel, handlePreviewAdActionSaga);
  yield* watchDebounced(TYPING_PAUSE, DRAFT_CHANGES, keepDraftSaga);
  // No pause ends while another app is in front, where Android may end this one.
  yield* watchEvery(DraftAdActions.UPDATE_PHOTO, keepDraftSaga);
  yield* keepDraftInBackground();
}
