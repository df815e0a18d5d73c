import { fork, type SagaGenerator } from "typed-redux-saga";
import { profilePictureSaga } from "./picture";
import { profileSubmissionsSaga } from "./submission";

export function* editProfileSaga(): SagaGenerator<void> {
  yield* fork(profileSubmissionsSaga);
  yield* fork(profilePictureSaga);
}
