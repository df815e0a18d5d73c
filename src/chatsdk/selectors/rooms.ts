import { createSelector } from "reselect";
import { NegotiationState, RoomMemberRole } from "../constants";
import { DEFAULT_METADATA, serializeRoomsQueryForPagination } from "../pagination";
import { fitsQuery, getLastMessageByRoomXID, sortRoomsDescending } from "../rules";
import type { ActiveRoom, NegotiationInfo, RoomsQuery } from "../types";
import { keep } from "../utils";
import { selectActiveUserXID } from "./connection";
import { selectActiveRoomXID, selectAllMessagesByRoomMap } from "./messages";
import { lookUp, type RoomProps, type RootState, selectNexil } from "./slice";

interface QueryProps {
  query: RoomsQuery;
}

const NO_NEGOTIATION: NegotiationInfo = {
  state: NegotiationState.INITIATED,
  senderRole: RoomMemberRole.SELLER,
};

const negotiationOf = (room?: ActiveRoom) => room?.roomFields?.negotiation ?? NO_NEGOTIATION;

export const selectAllRoomsMap = (state: RootState) => selectNexil(state).rooms.roomsByXID;
export const selectRoomsPagination = (state: RootState) => selectNexil(state).rooms.pagination;
export const selectDraftRoom = (state: RootState) => selectNexil(state).rooms.draftRoom;
export const selectUnreadCounts = (state: RootState) => selectNexil(state).rooms.unreadCounts;

export const selectRoomByXID = (state: RootState, { roomXID }: RoomProps) =>
  lookUp(selectAllRoomsMap(state), roomXID);

export const selectStoredActiveRoom = (state: RootState) =>
  lookUp(selectAllRoomsMap(state), selectActiveRoomXID(state));

export const selectActiveRoom = (state: RootState): ActiveRoom | undefined =>
  selectDraftRoom(state) ?? selectStoredActiveRoom(state);

export const selectActiveRoomNegotiationInfo = (state: RootState) => negotiationOf(selectActiveRoom(state));

const selectPagination = (state: RootState, { query }: QueryProps) =>
  selectRoomsPagination(state)[serializeRoomsQueryForPagination(query)] ?? DEFAULT_METADATA;

export const buildSelectRoomByXID = () => selectRoomByXID;

export const buildSelectRoomsFilterPagination = () => selectPagination;

export const buildSelectNegotiationInfoByRoomXID = () => (state: RootState, props: RoomProps) =>
  negotiationOf(selectRoomByXID(state, props));

/** Whoever wrote last has read the room. */
export const buildSelectUnreadCountByRoomXID =
  () =>
  (state: RootState, { roomXID }: RoomProps): number => {
    const last = getLastMessageByRoomXID(selectAllMessagesByRoomMap(state), roomXID);
    return last && last.senderXID !== selectActiveUserXID(state)
      ? (selectUnreadCounts(state)[last.roomXID] ?? 0)
      : 0;
  };

const buildSelectAllRoomsDescending = () =>
  createSelector([selectAllRoomsMap], (rooms) => sortRoomsDescending(Object.values(rooms)));

export const buildSelectSortedRoomsByFilter = (query: RoomsQuery) =>
  createSelector([buildSelectAllRoomsDescending(), selectUnreadCounts], (rooms, unreadCounts) =>
    keep(rooms, (room) => fitsQuery(room, unreadCounts[room.xid], query)),
  );
