import { useCallback, useEffect } from "react";
import { useDispatch } from "react-redux";
import type { MessageType, SendResult } from "src/chatsdk";
import { useStore } from "src/core";
import { InAppReviewReason } from "src/domain";
import { useCallbackBeforeLeaveScreen } from "src/generic";
import { selectWasModalOpened } from "src/modals";
import { getCurrentRoute, ModalRoutes } from "src/navigation";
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

/** The first room of a run opens under the safety tips, which the question would cover. */
export function useAskForReview(condition: unknown): void {
  const { dispatch, getState } = useStore();
  const isDue = Boolean(condition);
  useEffect(() => {
    const hadTips = selectWasModalOpened(ModalRoutes.SAFETY_TIPS)(getState());
    if (isDue && hadTips && getCurrentRoute() !== ModalRoutes.SAFETY_TIPS) {
      dispatch(askForReview(InAppReviewReason.CHAT_REPLY_SUCCESS));
    }
  }, [dispatch, getState, isDue]);
}

const closeEvent = createScreenTrackingEvent(PageType.CHAT, EventName.CHAT_CLOSE, PageSection.BODY);

export function useAutoTrackChatClose(): void {
  const { ad } = useActiveChatRoomContactInfo();
  const track = useTrackEvent(closeEvent);
  useCallbackBeforeLeaveScreen({ callback: () => track(ad && transformAdForTracking(ad)) });
}
