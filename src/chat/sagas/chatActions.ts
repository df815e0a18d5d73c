import { watchEvery, watchLeading } from "src/core";
import type { SagaGenerator } from "typed-redux-saga";
import { ChatActions } from "../constants";
import { blockActiveRoomUser, blockUserSaga, deleteActiveRoomSaga, deleteRoomSaga } from "./blockAndDelete";
import { chatLinkSaga, navigateToSellerProfileSaga } from "./navigation";
import { chatRoomOptionsSaga } from "./roomOptions";
import { sendNegotiationMessageSaga, sendTextMessageSaga, shareLocationSaga } from "./sending";

/** Every text is served, since the field is emptied at once. Of the other actions a repeat is a double press. */
export function* chatActionsSaga(): SagaGenerator<void> {
  yield* watchEvery(ChatActions.SEND_TEXT_MESSAGE, sendTextMessageSaga);
  yield* watchLeading(ChatActions.SEND_NEGOTIATION_MESSAGE, sendNegotiationMessageSaga);
  yield* watchLeading(ChatActions.SEND_LOCATION_MESSAGE, shareLocationSaga);
  yield* watchLeading(ChatActions.DELETE_ROOM, deleteRoomSaga);
  yield* watchLeading(ChatActions.DELETE_ACTIVE_ROOM, deleteActiveRoomSaga);
  yield* watchLeading(ChatActions.BLOCK_USER, blockUserSaga);
  yield* watchLeading(ChatActions.BLOCK_ACTIVE_ROOM_USER, blockActiveRoomUser);
  yield* watchLeading(ChatActions.CHAT_ROOM_ACTIONS, chatRoomOptionsSaga);
  yield* watchLeading(ChatActions.NAVIGATE_TO_SELLER_PROFILE, navigateToSellerProfileSaga);
  yield* watchLeading(ChatActions.NAVIGATE_TO_CHAT_LINK, chatLinkSaga);
}
