import { select } from "src/core";
import { ModalRoutes, navigate } from "src/navigation";
import {
  EventName,
  EventParamName,
  trackAdEvent,
  trackEventAction,
  transformAdForTracking,
} from "src/tracking";
import { put } from "typed-redux-saga";
import type { chooseRoomOption } from "../actions";
import { ALSO_CONNECTING, buildSelectActiveRoomAd, getChatSDK, withChatGuardSaga } from "../client";
import { ChatRoomActions } from "../constants";
import { createHeaderEvent } from "../headerEvent";
import type { PayloadOf } from "../types";
import { blockActiveRoomUser, deleteActiveRoomSaga } from "./blockAndDelete";

export const chatRoomOptionsSaga = withChatGuardSaga(function* ({
  action,
  shouldBlock = false,
}: PayloadOf<typeof chooseRoomOption>) {
  const ad = yield* select(buildSelectActiveRoomAd());
  const adParameters = ad ? transformAdForTracking(ad) : {};
  if (action === ChatRoomActions.TRACK_OPEN_OPTIONS) {
    yield* put(trackEventAction(createHeaderEvent(EventName.CLICK_NAV_BAR), adParameters));
    return;
  }
  const room = yield* select(getChatSDK().selectActiveRoom);
  if (!room) {
    return;
  }
  yield* put(
    trackEventAction(createHeaderEvent(EventName.CHAT_APPLY_OPTIONS), { ...adParameters, value: action }),
  );
  switch (action) {
    case ChatRoomActions.DELETE_ROOM:
      return yield* deleteActiveRoomSaga();
    case ChatRoomActions.BLOCK_USER:
      return yield* blockActiveRoomUser({ shouldBlock });
    case ChatRoomActions.REPORT_USER:
      return navigate(ModalRoutes.REPORT_USER_FORM, {
        userExternalID: room.contactXID,
        trackingParams: { ...adParameters, name: EventParamName.REPORT_CHAT },
      });
    case ChatRoomActions.SHOW_TIPS:
      navigate(ModalRoutes.SAFETY_TIPS);
      if (ad) {
        yield* put(trackAdEvent(createHeaderEvent(EventName.CLICK_TIPS), ad));
      }
  }
}, ALSO_CONNECTING);
