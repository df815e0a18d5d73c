import { useCallback } from "react";
import { useBlockUser, useDeleteRoom, useMarkAsImportant, useMarkAsRead } from "./effectHooks";

/** Operations bound to one room or contact. Without an xid they do nothing. */

export function useDeleteChatRoom(roomXID?: string | null) {
  const deleteRoom = useDeleteRoom();
  return useCallback(async () => (roomXID ? deleteRoom({ roomXID }) : false), [deleteRoom, roomXID]);
}

export function useSendReadReceipt(roomXID?: string | null) {
  const markAsRead = useMarkAsRead();
  return useCallback(() => markAsRead({ roomXIDs: roomXID ? [roomXID] : [] }), [markAsRead, roomXID]);
}

export function useSetImportantChatRoom(roomXID?: string | null) {
  const mark = useMarkAsImportant();
  return useCallback(
    async (isImportant: boolean) => (roomXID ? mark({ roomXID, isImportant }) : false),
    [mark, roomXID],
  );
}

export function useUpdateUserBlocking(contactXID?: string) {
  const block = useBlockUser();
  return useCallback(
    async (shouldBlock: boolean) => (contactXID ? block({ contactXID, shouldBlock }) : false),
    [block, contactXID],
  );
}
