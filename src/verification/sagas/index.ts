import { contained, watchEvery, watchLatest, watchLeading } from "src/core";
import { fork, type SagaGenerator } from "typed-redux-saga";
import { UserVerificationActions } from "../actions";
import { sendOTPSaga } from "./phoneCheck";
import { removeDiscardedPhotos } from "./photoFiles";
import { handlePhotosFlow, retryImageUploadSaga } from "./photos";
import { createUserVerificationSaga, fetchUserVerificationSaga } from "./record";

export function* userVerificationSagas(): SagaGenerator<void> {
  yield* watchLatest(UserVerificationActions.FETCH, fetchUserVerificationSaga);
  yield* watchLeading(UserVerificationActions.CREATE, createUserVerificationSaga);
  yield* watchEvery(UserVerificationActions.UPLOAD_IMAGE, handlePhotosFlow);
  yield* watchEvery(UserVerificationActions.RETRY_IMAGE_UPLOAD, retryImageUploadSaga);
  yield* watchLatest(UserVerificationActions.SEND_OTP, sendOTPSaga);
  yield* fork(contained(removeDiscardedPhotos));
}
