import { useCallback, useEffect } from "react";
import { useDispatch } from "react-redux";
import type { MessageType, SendResult } from "src/chatsdk";
import { InAppReviewReason } from "src/domain";
import { useCallbackBeforeLeaveScreen } from "src/generic";
import { askForReview } from "src/review";
import {
  createScreenTrackingEvent,
  EventName,
  PageSection,
  PageType,
  transformAdForTracking,
  useTrackEvent,
} from "src/tracking";
import { useChatSDK } from "../client";
import { TrackChatAction } from "../constants";
import type { TrackChatMessageAction } from "../types";
import { useActiveChatRoomContactInfo } from "./contactInfo";

/** Reports a message that no saga has sent. */
export function useTrackedSendMessage() {
  const dispatch = useDispatch();
  const room = useChatSDK().useActiveRoom();
  const [roomXID, adXID, myRole] = [room?.xid, room?.adXID, room?.myRole];
  return useCallback(
    (sent: SendResult & { message: MessageType }) => {
      const action: TrackChatMessageAction = {
        type: TrackChatAction.TRACK_CHAT_MESSAGE,
        ...sent,
        roomXID,
        adXID,
        myRole,
      };
      dispatch(action);
    },
    [dispatch, roomXID, adXID, myRole],
  );
}

export function useAskForReview(condition: unknown): void {
  const dispatch = useDispatch();
  const isDue = Boolean(condition);
  useEffect(() => {
    if (isDue) {
      dispatch(askForReview(InAppReviewReason.CHAT_REPLY_SUCCESS));
    }
  }, [dispatch, isDue]);
}

const closeEvent = createScreenTrackingEvent(PageType.CHAT, EventName.CHAT_CLOSE, PageSection.BODY);

export function useAutoTrackChatClose(): void {
  const { ad } = useActiveChatRoomContactInfo();
  const track = useTrackEvent(closeEvent);
  useCallbackBeforeLeaveScreen({ callback: () => track(ad && transformAdForTracking(ad)) });
}
