import { useIsFocused } from "@react-navigation/native";
import { useEffect, useSyncExternalStore } from "react";
import { ConnectionStatus } from "src/chatsdk";
import { appLifecycle } from "src/platform/appLifecycle";
import { useChatSDK } from "../client";

/** The screen is on top, and the person attends to the app. */
function useIsWatched(): boolean {
  const isAppFocused = useSyncExternalStore(appLifecycle.onFocusChange, appLifecycle.hasFocus);
  return useIsFocused() && isAppFocused;
}

/** Marks the room read while it is looked at. Without a connection it lies under the status screen. */
export function useHandleChatRoomFocus(roomXID?: string | null): void {
  const sdk = useChatSDK();
  const markAsRead = sdk.useMarkAsRead();
  const unreadCount = sdk.useRoomUnreadCount(roomXID);
  const isConnected = sdk.useConnectionStatus() === ConnectionStatus.CONNECTED;
  const isWatched = useIsWatched();
  useEffect(() => {
    if (roomXID && isWatched && isConnected && unreadCount) {
      void markAsRead({ roomXIDs: [roomXID] });
    }
  }, [roomXID, isWatched, isConnected, unreadCount, markAsRead]);
}

export function useManageUnreadMessages(): void {
  useChatSDK().useAutoClearInboxUnreadCount(useIsWatched());
}
