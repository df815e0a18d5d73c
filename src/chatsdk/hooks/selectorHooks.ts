import { useMemo } from "react";
import { shallowEqual } from "react-redux";
import { useSelector } from "src/core";
import { serializeRoomsQueryForPagination } from "../pagination";
import { getRoomBlockingInfo } from "../rules";
import * as selectors from "../selectors";
import type { RoomProps, RootState } from "../selectors/slice";
import type { ActiveRoom, RoomsQuery } from "../types";

const createHook =
  <Value>(selector: (state: RootState) => Value) =>
  () =>
    useSelector(selector);

/** Each component gets a selector of its own, and draws again only when a member of the value changes. */
const createHookWith =
  <Argument, Props, Value>(
    build: () => (state: RootState, props: Props) => Value,
    toProps: (argument: Argument) => Props,
  ) =>
  (argument: Argument) => {
    const selector = useMemo(build, []);
    return useSelector((state) => selector(state, toProps(argument)), shallowEqual);
  };

const ofRoom = (roomXID: RoomProps["roomXID"]) => ({ roomXID });
const ofUser = (userXID: string | undefined) => ({ userXID });
const asGiven = (props: RoomProps) => props;

export const useActiveUserXID = createHook(selectors.selectActiveUserXID);
export const useConnectionStatus = createHook(selectors.selectConnectionStatus);
export const useConnectionEnabled = createHook(selectors.selectConnectionEnabled);
export const useSubscriptionMode = createHook(selectors.selectSubscriptionMode);
export const useInboxUnreadCount = createHook(selectors.selectInboxUnreadCount);
export const useHasInboxUnreadMessages = createHook(selectors.selectHasInboxUnreadMessages);

export const useAdsByXID = createHookWith(selectors.buildSelectAdsByXIDs, (adXIDs: readonly string[]) => ({
  adXIDs,
}));
export const useAdByRoomXID = createHookWith(selectors.buildSelectAdByRoomXID, asGiven);
export const useActiveRoomAd = createHook(selectors.selectActiveRoomAd);
export const useContactsByXID = createHookWith(
  selectors.buildSelectContactsByXIDs,
  (userXIDs: readonly string[]) => ({ userXIDs }),
);
export const useBuyersForAd = createHook(selectors.selectAdBuyers);
export const useContactByRoomXID = createHookWith(selectors.buildSelectContactByRoomXID, asGiven);
export const useActiveRoomContact = createHook(selectors.selectActiveRoomContact);

export const useBlockedUsersByRoom = createHookWith(selectors.buildSelectBlockedUsersByRoom, ofRoom);
export const useIsUserBlockedByMe = createHookWith(selectors.buildSelectIsUserBlockedByMe, ofUser);
export const useUserBlockingInfo = createHookWith(selectors.buildSelectUserBlocking, ofUser);
export const useBlockedContactLoading = createHookWith(selectors.buildSelectBlockedContactLoading, ofUser);

export function useRoomBlockingInfo(roomXID: RoomProps["roomXID"]) {
  const users = useBlockedUsersByRoom(roomXID);
  return useMemo(() => getRoomBlockingInfo(users), [users]);
}

export const useRoomLastMessage = createHookWith(selectors.buildSelectLastMessageByRoomXID, ofRoom);
export const useRoomMessagesPagination = createHookWith(selectors.buildSelectPaginationByRoomXID, ofRoom);
export const useSortedMessagesByRoomXID = createHookWith(
  selectors.buildSelectSortedMessagesByRoomXID,
  ofRoom,
);
export const useActiveRoomMessages = createHook(selectors.selectActiveRoomMessages);
export const useActiveRoomImages = createHook(selectors.selectActiveRoomImages);

export const useActiveRoomPresence = createHook(selectors.selectActiveRoomPresence);
export const usePresenceByRoom = createHookWith(
  selectors.buildSelectPresenceByRoom,
  (room: ActiveRoom | undefined) => ({ room }),
);
export const usePresenceByUserXID = createHookWith(selectors.buildSelectPresenceByUserXID, ofUser);

export const useRoomContactReceipt = createHookWith(selectors.buildSelectRoomContactReceipt, ofRoom);
export const useActiveRoomContactReceipt = createHook(selectors.selectActiveRoomContactReceipt);
export const useRoomReadIndicators = createHookWith(selectors.buildSelectRoomReadIndicators, ofRoom);

export const useActiveRoomXID = createHook(selectors.selectActiveRoomXID);
export const useActiveRoom = createHook(selectors.selectActiveRoom);
export const useRoomByXID = createHookWith(selectors.buildSelectRoomByXID, ofRoom);
export const useRoomNegotiationInfo = createHookWith(selectors.buildSelectNegotiationInfoByRoomXID, ofRoom);
export const useActiveRoomNegotiationInfo = createHook(selectors.selectActiveRoomNegotiationInfo);
export const useRoomsFilterPagination = createHookWith(
  selectors.buildSelectRoomsFilterPagination,
  (query: RoomsQuery) => ({ query }),
);
export const useRoomUnreadCount = createHookWith(selectors.buildSelectUnreadCountByRoomXID, ofRoom);

/** The same object for as long as the query means the same. */
export function useStableQuery(query: RoomsQuery): RoomsQuery {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key says all that the query does
  return useMemo(() => query, [serializeRoomsQueryForPagination(query)]);
}

export function useSortedRoomsByFilter(wanted: RoomsQuery) {
  const query = useStableQuery(wanted);
  const selector = useMemo(() => selectors.buildSelectSortedRoomsByFilter(query), [query]);
  return useSelector(selector, shallowEqual);
}

export const useRoomTitle = (room?: ActiveRoom) =>
  room?.xid ? room.otherMembers.map(({ userXID }) => userXID).join(", ") : room?.contactXID;
