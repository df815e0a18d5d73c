import type { Payloads } from "../actions";
import { NexilPublicErrorCode, RoomMemberRole, RoomState } from "../constants";
import { serializeRoomsQueryForPagination } from "../pagination";
import { findPageTimes, isRoomAt } from "../rules";
import type {
  DraftRoomModel,
  InRoom,
  MessageDTO,
  ReceiptToSend,
  RoomAddress,
  RoomDTO,
  RoomModel,
  RoomsState,
} from "../types";
import { filterOutUndefinedProperties, patch, without } from "../utils";
import { createReducer } from "./createReducer";
import { changeList, createInterruptionHandlers, failPage, finishPage, startPage } from "./paging";

const initialState: RoomsState = { roomsByXID: {}, pagination: {}, unreadCounts: {}, syncedAt: 0 };

function roomDtoToModel(dto: RoomDTO): RoomModel {
  const { lastMessage, unreadCount: _count, receipts: _receipts, blockedContacts: _blocked, ...room } = dto;
  return { ...room, lastActivityAt: lastMessage.createdAt };
}

const generateDraftRoom = (adXID: string, contactXID: string): DraftRoomModel => ({
  xid: null,
  draftXID: adXID,
  isNew: false,
  adXID,
  contactXID,
  myRole: RoomMemberRole.BUYER,
  otherMembers: [{ userXID: contactXID, role: RoomMemberRole.SELLER }],
  state: RoomState.ACTIVE,
  lastActivityAt: 0,
  updatedAt: 0,
  saving: false,
});

const activate = (state: RoomsState, activeRoomXID?: string) =>
  patch(state, { activeRoomXID, draftRoom: undefined });

const isDraftAt = ({ draftRoom }: RoomsState, address?: RoomAddress) =>
  Boolean(draftRoom && address && isRoomAt(draftRoom, address));

function changeDraft(
  state: RoomsState,
  address: RoomAddress | undefined,
  changes: Partial<DraftRoomModel>,
): RoomsState {
  return state.draftRoom && isDraftAt(state, address)
    ? { ...state, draftRoom: { ...state.draftRoom, ...changes } }
    : state;
}

/** The draft gives way to the room that its own send or load has found, whoever that room's contact is. */
const answerDraft = (state: RoomsState, asked: RoomAddress | undefined, roomXID?: string) =>
  roomXID && state.roomsByXID[roomXID] && isDraftAt(state, asked) ? activate(state, roomXID) : state;

function changeRoom(state: RoomsState, xid: string, changes: Partial<RoomModel>): RoomsState {
  const room = state.roomsByXID[xid];
  return room ? { ...state, roomsByXID: { ...state.roomsByXID, [xid]: { ...room, ...changes } } } : state;
}

const setUnreadCount = (state: RoomsState, xid: string, count: number): RoomsState =>
  patch(state, {
    unreadCounts: count > 0 ? { ...state.unreadCounts, [xid]: count } : without(state.unreadCounts, [xid]),
  });

/** A message that came while the receipt was on its way is still unread. */
function noteReading(state: RoomsState, { roomXID, lastReadAt }: ReceiptToSend): RoomsState {
  const isAllRead = lastReadAt && lastReadAt >= (state.roomsByXID[roomXID]?.lastActivityAt ?? 0);
  return isAllRead ? setUnreadCount(state, roomXID, 0) : state;
}

const removeRoom = (state: RoomsState, xid: string) =>
  patch(setUnreadCount(state, xid, 0), { roomsByXID: without(state.roomsByXID, [xid]) });

/** Rooms and messages may be dated by different clocks, so that a room can seem older than its own last message. */
const isOvertaken = (dto: RoomDTO, known: RoomModel): boolean =>
  known.updatedAt > dto.updatedAt ||
  known.lastActivityAt > Math.max(dto.updatedAt, dto.lastMessage.createdAt);

function storeRoom(state: RoomsState, dto: RoomDTO): RoomsState {
  if (dto.deletedAt) {
    return removeRoom(state, dto.xid);
  }
  const known = state.roomsByXID[dto.xid];
  if (known && isOvertaken(dto, known)) {
    return state;
  }
  const stored = { ...state, roomsByXID: { ...state.roomsByXID, [dto.xid]: roomDtoToModel(dto) } };
  const counted = setUnreadCount(stored, dto.xid, dto.unreadCount ?? state.unreadCounts[dto.xid] ?? 0);
  return state.draftRoom && isRoomAt(dto, state.draftRoom) ? activate(counted, dto.xid) : counted;
}

function storePage(
  state: RoomsState,
  { request, response }: Payloads["rpcLoadRecentRoomsSuccess"],
): RoomsState {
  const { query, after = 0, before, pageSize } = request;
  const itemsTimestamps = findPageTimes(request, response.rooms);
  const page = { after, before, hasMorePages: response.hasMorePages, itemsTimestamps };
  const syncedAt = Math.max(state.syncedAt, ...response.rooms.map(({ updatedAt }) => updatedAt));
  const stored = response.rooms.reduce(storeRoom, { ...state, syncedAt });
  return changeList(stored, serializeRoomsQueryForPagination(query), pageSize, finishPage(page));
}

function noteMessage(
  state: RoomsState,
  { roomXID, senderXID, createdAt }: InRoom<MessageDTO>,
  myUserXID: string,
): RoomsState {
  const room = state.roomsByXID[roomXID];
  if (!room || createdAt <= room.lastActivityAt) {
    return state;
  }
  const count = senderXID === myUserXID ? 0 : (state.unreadCounts[roomXID] ?? 0) + 1;
  return setUnreadCount(changeRoom(state, roomXID, { lastActivityAt: createdAt }), roomXID, count);
}

/** Coming back to a draft finds it as it was. */
const openDraft = (state: RoomsState, adXID: string, contactXID: string): RoomsState =>
  isDraftAt(state, { adXID, contactXID })
    ? state
    : { ...state, activeRoomXID: undefined, draftRoom: generateDraftRoom(adXID, contactXID) };

function changeActiveRoom(state: RoomsState, address: RoomAddress): RoomsState {
  const { adXID, contactXID } = address;
  const roomXID =
    address.roomXID || Object.values(state.roomsByXID).find((room) => isRoomAt(room, address))?.xid;
  return roomXID || !adXID || !contactXID ? activate(state, roomXID) : openDraft(state, adXID, contactXID);
}

function closeUnloadedRoom(
  state: RoomsState,
  { request, error }: Payloads["rpcLoadRoomFailure"],
): RoomsState {
  const { roomXID } = request;
  if (!roomXID) {
    return isDraftAt(state, request) && !state.draftRoom?.isNew ? activate(state) : state;
  }
  // A stored room outlives a lost connection, and with it whatever is being typed there.
  const isGone = !state.roomsByXID[roomXID] || error.code === NexilPublicErrorCode.RESOURCE_NOT_FOUND;
  if (!isGone) {
    return state;
  }
  return removeRoom(state.activeRoomXID === roomXID ? activate(state) : state, roomXID);
}

export const rooms = createReducer(initialState, {
  ...createInterruptionHandlers<RoomsState>(),
  connectionUserChanged: ({ activeRoomXID, draftRoom }) => ({
    ...initialState,
    activeRoomXID,
    draftRoom: draftRoom && { ...draftRoom, isNew: false },
  }),
  roomActiveChanged: changeActiveRoom,

  rpcLoadRecentRoomsRequest: (state, { request }) =>
    changeList(state, serializeRoomsQueryForPagination(request.query), request.pageSize, startPage),
  rpcLoadRecentRoomsSuccess: storePage,
  rpcLoadRecentRoomsFailure: (state, { request, error }) =>
    changeList(state, serializeRoomsQueryForPagination(request.query), request.pageSize, failPage(error)),
  rpcLoadRoomSuccess: (state, { request, response: { room } }) =>
    changeDraft(room ? answerDraft(storeRoom(state, room), request, room.xid) : state, request, {
      isNew: true,
    }),
  rpcLoadRoomFailure: closeUnloadedRoom,

  rpcSendMessageRequest: (state, { locals }) =>
    changeDraft(state, locals.draft, { saving: true, error: undefined }),
  rpcSendMessageSuccess(state, { locals, response: { room, roomXID } }) {
    const saved = changeDraft(state, locals.draft, { saving: false });
    return answerDraft(room ? storeRoom(saved, room) : saved, locals.draft, roomXID);
  },
  rpcSendMessageFailure: (state, { locals, error }) =>
    changeDraft(state, locals.draft, { saving: false, error }),
  serverNewMessage: (state, { messages, myUserXID }) =>
    messages.reduce((next, message) => noteMessage(next, message, myUserXID), state),

  serverNewReceipts: (state, { receipts, myUserXID }) =>
    receipts.filter(({ userXID }) => userXID === myUserXID).reduce(noteReading, state),
  rpcSendReceiptsSuccess: (state, { request }) => request.receipts.reduce(noteReading, state),

  rpcUpdateRoomUserFieldsSuccess: (state, { request: { roomXID, userFields } }) =>
    changeRoom(state, roomXID, { userFields }),
  serverRoomUpdated: (state, updates) =>
    updates.reduce(
      (next, { xid, roomFields, userFields }) =>
        changeRoom(next, xid, filterOutUndefinedProperties({ roomFields, userFields })),
      state,
    ),
  rpcDeleteRoomSuccess: (state, { request }) => removeRoom(state, request.roomXID),
  serverRoomDeleted: (state, deleted) => deleted.reduce((next, { xid }) => removeRoom(next, xid), state),
});
