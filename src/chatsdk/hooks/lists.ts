import { useCallback, useEffect, useMemo } from "react";
import { ConnectionStatus, SubscriptionMode } from "../constants";
import { PaginationUtils } from "../pagination";
import { isForAnotherContact } from "../rules";
import type { PaginationMetadata, RoomsQuery } from "../types";
import { useLoadMoreMessages, useLoadMoreRooms } from "./effectHooks";
import {
  useActiveRoom,
  useConnectionStatus,
  useRoomMessagesPagination,
  useRoomsFilterPagination,
  useSortedMessagesByRoomXID,
  useSortedRoomsByFilter,
  useStableQuery,
  useSubscriptionMode,
} from "./selectorHooks";

export const RETRY_DELAY = 5000;

interface ListOptions {
  /** Loads whatever was missed since the newest page was there, and any page again after a failure. */
  loadOnMount?: boolean;
  pageSize?: number;
}

function usePagedList(metadata: PaginationMetadata, loadMore: () => Promise<void>, loadOnMount = false) {
  const isConnected = useConnectionStatus() === ConnectionStatus.CONNECTED;
  const isFull = useSubscriptionMode() === SubscriptionMode.FULL;
  const { newestPageLoaded = false, loading, error } = metadata;
  const isWanted = !newestPageLoaded || PaginationUtils.getHole(metadata) || error;
  const isDue = loadOnMount && isConnected && isFull && isWanted && !loading;

  useEffect(() => {
    if (isDue && !metadata.error) {
      void loadMore();
    }
    const retry = isDue && metadata.error ? setTimeout(loadMore, RETRY_DELAY) : undefined;
    return () => clearTimeout(retry);
  }, [isDue, metadata, loadMore]);

  return {
    loadMore,
    isEndReached: !PaginationUtils.hasGaps(metadata),
    isLoading: loading,
    newestPageLoaded,
    error,
  };
}

export function useChatMessages(options: ListOptions & { roomXID?: string | null; draftRoomXID?: string }) {
  const { roomXID, draftRoomXID, loadOnMount, pageSize } = options;
  const load = useLoadMoreMessages();
  const loadMore = useCallback(() => load({ roomXID, pageSize }), [load, roomXID, pageSize]);
  const stored = useSortedMessagesByRoomXID(roomXID ?? draftRoomXID);
  const room = useActiveRoom();
  const messages = useMemo(
    () => (roomXID ? stored : stored.filter((message) => !isForAnotherContact(message, room))),
    [roomXID, stored, room],
  );
  const metadata = useRoomMessagesPagination(roomXID);
  const hole = PaginationUtils.getHole(metadata);
  return {
    messages,
    /** Others are still missing before this one. */
    firstAfterHole: hole
      ? messages[messages.findLastIndex(({ updatedAt }) => updatedAt <= hole) + 1]
      : undefined,
    ...usePagedList(metadata, loadMore, loadOnMount),
  };
}

export function useChatRooms({ query: wanted, loadOnMount, pageSize }: ListOptions & { query: RoomsQuery }) {
  const query = useStableQuery(wanted);
  const load = useLoadMoreRooms();
  const loadMore = useCallback(() => load({ query, pageSize }), [load, query, pageSize]);
  const rooms = useSortedRoomsByFilter(query);
  return { rooms, ...usePagedList(useRoomsFilterPagination(query), loadMore, loadOnMount) };
}
