import { useEffect, useLayoutEffect, useRef } from "react";
import { ConnectionStatus, type PhoneNumberViewType, SubscriptionMode } from "../constants";
import { isRoomAt } from "../rules";
import type { ActiveRoom, RoomAddress } from "../types";
import {
  useActiveRoomChange,
  useClearInboxUnreadCount,
  useSendPhoneViewMessage,
  useSetSubscriptionMode,
} from "./effectHooks";
import { RETRY_DELAY } from "./lists";
import { useActiveRoom, useConnectionStatus, useHasInboxUnreadMessages } from "./selectorHooks";

/** Steps that follow the life of a screen. */

/**
 * Makes a room the active one each time its screen gets the focus, and tries again for as long as it is missing.
 * Answers the active room only while it is the one asked for, and a draft once there is known to be no such room.
 */
export function useAutoSetActiveChatRoom({
  roomXID,
  adXID,
  contactXID,
  isFocused = true,
}: RoomAddress & { isFocused?: boolean }): ActiveRoom | undefined {
  const change = useActiveRoomChange();
  const active = useActiveRoom();
  const isConnected = useConnectionStatus() === ConnectionStatus.CONNECTED;
  const room = active && isRoomAt(active, { roomXID, adXID, contactXID }) ? active : undefined;
  const isMissing = room === undefined;

  useEffect(() => {
    if (isFocused && isConnected) {
      void change({ roomXID, adXID, contactXID });
    }
  }, [change, roomXID, adXID, contactXID, isFocused, isConnected]);

  useEffect(() => {
    const retry =
      isFocused && isConnected && isMissing
        ? setInterval(() => change({ roomXID, adXID, contactXID }), RETRY_DELAY)
        : undefined;
    return () => clearInterval(retry);
  }, [change, roomXID, adXID, contactXID, isFocused, isConnected, isMissing]);

  return room?.xid === null && !room.isNew ? undefined : room;
}

export function useAutoSetChatMode({ isHidden = false }: { isHidden?: boolean } = {}): void {
  const setMode = useSetSubscriptionMode();
  useLayoutEffect(
    () => void setMode({ mode: isHidden ? SubscriptionMode.HEADLESS : SubscriptionMode.FULL }),
    [setMode, isHidden],
  );
  useEffect(() => () => void setMode({ mode: SubscriptionMode.HEADLESS }), [setMode]);
}

export function useAutoClearInboxUnreadCount(shouldClear = true): void {
  const hasUnread = useHasInboxUnreadMessages();
  const clear = useClearInboxUnreadCount();
  useEffect(() => {
    if (shouldClear && hasUnread) {
      void clear();
    }
  }, [clear, shouldClear, hasUnread]);
}

/** Sends one message for each value of the counter. */
export function useAutoSendPhoneViewMessage(view: {
  adXID?: string;
  counter?: number;
  linkType?: PhoneNumberViewType;
}): void {
  const { adXID, counter, linkType } = view;
  const send = useSendPhoneViewMessage();
  const sentFor = useRef<number>(undefined);
  useEffect(() => {
    if (counter !== sentFor.current && (adXID || !counter)) {
      sentFor.current = counter;
      if (counter) {
        void send({ adXID, linkType });
      }
    }
  }, [send, adXID, counter, linkType]);
}
