export { type SubmitReason, type SubmittedProfile, submitProfile, useSubmitProfile } from "./actions";
export { editProfileSaga } from "./sagas";
