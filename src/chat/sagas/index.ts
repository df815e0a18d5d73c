import { RemoteConfigActions } from "src/api";
import { watchLatest } from "src/core";
import { fork, type SagaGenerator } from "typed-redux-saga";
import { adLookupsSaga } from "./adLookups";
import { chatAuthSaga } from "./auth";
import { chatActionsSaga } from "./chatActions";
import { chatModeSaga } from "./mode";
import { initializeChatSaga } from "./setUp";
import { trackChatSaga } from "./tracking";

export { safetyTipsSaga, shareLocationLoader } from "./loaders";
export { sendPhoneViewMessageSaga } from "./sending";
export { chatRootSaga as chatSaga, initializeChatSaga, trackChatSaga };

function* chatRootSaga(): SagaGenerator<void> {
  yield* watchLatest([RemoteConfigActions.SET, RemoteConfigActions.SET_FETCH_ERROR], initializeChatSaga);
  yield* fork(chatAuthSaga);
  yield* fork(chatModeSaga);
  yield* fork(adLookupsSaga);
  yield* fork(chatActionsSaga);
  yield* fork(trackChatSaga);
}
