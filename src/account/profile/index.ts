export { useSubmitProfile } from "./actions";
export { editProfileSaga } from "./sagas";
