import { useIsFocused } from "@react-navigation/native";
import { useEffect, useSyncExternalStore } from "react";
import { ConnectionStatus } from "src/chatsdk";
import { ErrorTracker } from "src/core";
import { appLifecycle } from "src/platform/appLifecycle";
import { dismissNotifications } from "src/platform/push";
import { useChatSDK } from "../client";

const useIsNativeScreenFocused = () =>
  useSyncExternalStore(appLifecycle.onFocusChange, appLifecycle.hasFocus);

/** The screen is on top, no status screen covers it, and the person attends to the app. */
function useIsWatched(): boolean {
  const isAppFocused = useIsNativeScreenFocused();
  const isConnected = useChatSDK().useConnectionStatus() === ConnectionStatus.CONNECTED;
  return useIsFocused() && isConnected && isAppFocused;
}

/** Marks the room read while it is looked at, and takes its notifications out of the system's list. */
export function useHandleChatRoomFocus(roomXID?: string | null): void {
  const sdk = useChatSDK();
  const markAsRead = sdk.useMarkAsRead();
  const unreadCount = sdk.useRoomUnreadCount(roomXID);
  const isWatched = useIsWatched();
  useEffect(() => {
    if (roomXID && isWatched && unreadCount) {
      void markAsRead({ roomXIDs: [roomXID] });
    }
  }, [roomXID, isWatched, unreadCount, markAsRead]);
  useEffect(() => {
    if (roomXID && isWatched) {
      dismissNotifications((data) => data.roomXID === roomXID).catch(ErrorTracker.captureException);
    }
  }, [roomXID, isWatched]);
}

export function useManageUnreadMessages(): void {
  useChatSDK().useAutoClearInboxUnreadCount(useIsWatched());
}
