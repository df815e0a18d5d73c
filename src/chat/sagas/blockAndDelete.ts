import { _, callThunk, select, withSubject } from "src/core";
import { holdTopScreen } from "src/navigation";
import { alerts } from "src/platform/alerts";
import { EventName, EventParamName, trackAdEvent, trackEventAction } from "src/tracking";
import { call, put } from "typed-redux-saga";
import type { blockUser } from "../actions";
import { ALSO_CONNECTING, buildSelectAdByRoomXID, getChatSDK, withChatGuardSaga } from "../client";
import { showChatFailure } from "../failureToast";
import { createHeaderEvent } from "../headerEvent";
import type { PayloadOf } from "../types";

const blockUserConfirmation = (shouldBlock: boolean) =>
  new Promise<boolean>((answer) =>
    alerts.alert(
      shouldBlock ? _("Do you want to block this user?") : _("Do you want to unblock this user?"),
      "",
      [
        { text: _("No"), style: "cancel", onPress: () => answer(false) },
        { text: _("Yes"), onPress: () => answer(true) },
      ],
    ),
  );

const deleteChatConfirmation = (adTitle?: string) =>
  new Promise<boolean>((answer) =>
    alerts.alert(
      withSubject(_("Delete chat"), adTitle),
      _("Are you sure you want to delete this conversation?"),
      [
        { text: _("Cancel"), style: "cancel", onPress: () => answer(false) },
        { text: _("Delete"), style: "destructive", onPress: () => answer(true) },
      ],
    ),
  );

export const blockUserSaga = withChatGuardSaga(function* ({
  contactXID,
  shouldBlock,
  event,
}: PayloadOf<typeof blockUser>) {
  if (!contactXID || !(yield* call(blockUserConfirmation, shouldBlock))) {
    return;
  }
  if (!(yield* callThunk(getChatSDK().blockUser, { contactXID, shouldBlock }))) {
    showChatFailure();
  } else if (event) {
    yield* put(
      trackEventAction(event, { name: EventParamName.CHAT_ACTION, value: shouldBlock ? "block" : "unblock" }),
    );
  }
}, ALSO_CONNECTING);

export const blockActiveRoomUser = withChatGuardSaga(function* ({ shouldBlock }: { shouldBlock: boolean }) {
  const room = yield* select(getChatSDK().selectActiveRoom);
  if (room) {
    const event = createHeaderEvent(EventName.SELLER_PROFILE_BLOCK_USER);
    yield* blockUserSaga({ contactXID: room.contactXID, shouldBlock, event });
  }
}, ALSO_CONNECTING);

/** Answers whether the room is gone. */
export const deleteRoomSaga = withChatGuardSaga(function* ({ roomXID }: { roomXID: string }) {
  const ad = yield* select(buildSelectAdByRoomXID(), { roomXID });
  if (!(yield* call(deleteChatConfirmation, ad?.title))) {
    return false;
  }
  const isDeleted = yield* callThunk(getChatSDK().deleteRoom, { roomXID });
  if (!isDeleted) {
    showChatFailure();
  } else if (ad) {
    yield* put(trackAdEvent(createHeaderEvent(EventName.CLICK_DELETE), ad));
  }
  return isDeleted;
}, ALSO_CONNECTING);

export const deleteActiveRoomSaga = withChatGuardSaga(function* () {
  const leaveRoom = holdTopScreen();
  const roomXID = yield* select(getChatSDK().selectActiveRoomXID);
  if (roomXID && (yield* deleteRoomSaga({ roomXID }))) {
    leaveRoom();
  }
}, ALSO_CONNECTING);
