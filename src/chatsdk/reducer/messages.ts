import { NexilPrivateErrorCode, RoomMemberRole } from "../constants";
import { areNegotiationsEqual } from "../negotiation";
import { isRoomAt } from "../rules";
import type {
  MessageContent,
  MessageDTO,
  MessageModel,
  MessagesState,
  RoomDTO,
  UnconfirmedMessage,
} from "../types";
import { keep, patch, without } from "../utils";
import { createReducer } from "./createReducer";
import { changeList, createInterruptionHandlers, failPage, finishPage, startPage } from "./paging";

const initialState: MessagesState = { messagesByRoom: {}, unconfirmed: [], pagination: {} };

const messageDtoToModel = (dto: MessageDTO, roomXID: string): MessageModel => ({
  ...dto,
  roomXID,
  sending: false,
  warning: Boolean(dto.warning),
});

const setMessages = (
  state: MessagesState,
  roomXID: string,
  list: readonly MessageModel[],
): MessagesState => ({
  ...state,
  messagesByRoom: { ...state.messagesByRoom, [roomXID]: list },
});

const removeUnconfirmed = (state: MessagesState, xid?: string) =>
  patch(state, { unconfirmed: keep(state.unconfirmed, (message) => message.xid !== xid) });

const isSameContent = (one: MessageContent, other: MessageContent) =>
  one.negotiation && other.negotiation
    ? areNegotiationsEqual(one.negotiation, other.negotiation)
    : JSON.stringify(one) === JSON.stringify(other);

/** A send that got no answer may have reached the service all the same. */
const isCopyOf = (local: UnconfirmedMessage, message: MessageModel) =>
  (local.sending || local.error?.code === NexilPrivateErrorCode.TIMEOUT) &&
  local.roomXID === message.roomXID &&
  local.senderXID === message.senderXID &&
  local.sentAfter < message.createdAt &&
  isSameContent(local.content, message.content);

const retireCopy = (state: MessagesState, message: MessageModel) =>
  removeUnconfirmed(state, state.unconfirmed.find((local) => isCopyOf(local, message))?.xid);

/** Where the message stands or belongs. Searched from the end, where nearly all of them go. */
function locate(list: readonly MessageModel[], { xid, createdAt }: MessageModel) {
  const index = list.findLastIndex((other) => other.xid === xid || other.createdAt < createdAt);
  const known = list[index]?.xid === xid ? list[index] : undefined;
  return { known, index: known ? index : index + 1 };
}

function putMessage(state: MessagesState, message: MessageModel): MessagesState {
  const list = state.messagesByRoom[message.roomXID] ?? [];
  const { known, index } = locate(list, message);
  if (known && known.updatedAt >= message.updatedAt) {
    return state;
  }
  if (index === list.length) {
    return setMessages(state, message.roomXID, list.concat(message));
  }
  const changed = list.slice();
  changed.splice(index, known ? 1 : 0, message);
  return setMessages(state, message.roomXID, changed);
}

/** A message that is new here also retires the placeholder or the undelivered copy that stood for it. */
function receiveMessage(state: MessagesState, dto: MessageDTO, roomXID: string): MessagesState {
  const message = messageDtoToModel(dto, roomXID);
  const { known } = locate(state.messagesByRoom[roomXID] ?? [], message);
  return putMessage(known ? state : retireCopy(state, message), message);
}

function updateMessage(
  state: MessagesState,
  roomXID: string,
  xid: string,
  changes: Partial<MessageDTO>,
): MessagesState {
  const list = state.messagesByRoom[roomXID];
  return list?.some((message) => message.xid === xid)
    ? setMessages(
        state,
        roomXID,
        list.map((message) => (message.xid === xid ? { ...message, ...changes } : message)),
      )
    : state;
}

/** Moves what was written in a draft into the room that the draft became. */
function adoptDraft(
  state: MessagesState,
  roomXID: string,
  belongs: (local: UnconfirmedMessage) => boolean,
): MessagesState {
  return state.unconfirmed.some(belongs)
    ? {
        ...state,
        unconfirmed: state.unconfirmed.map((local) => (belongs(local) ? { ...local, roomXID } : local)),
      }
    : state;
}

function removeRoom(state: MessagesState, roomXID: string): MessagesState {
  return {
    messagesByRoom: without(state.messagesByRoom, [roomXID]),
    unconfirmed: keep(state.unconfirmed, (message) => message.roomXID !== roomXID),
    pagination: without(state.pagination, [roomXID]),
  };
}

function receiveRoom(state: MessagesState, room: RoomDTO): MessagesState {
  if (room.deletedAt) {
    return removeRoom(state, room.xid);
  }
  const { xid, adXID, myRole } = room;
  const adopted = adoptDraft(
    state,
    xid,
    (local) =>
      local.roomXID === adXID &&
      (myRole === RoomMemberRole.BUYER || isRoomAt(room, { adXID, contactXID: local.draftContactXID })),
  );
  // The echo of a draft's message comes under the real room, where its placeholder was not yet.
  const echoes = adopted === state ? [] : (state.messagesByRoom[xid] ?? []);
  return receiveMessage(echoes.reduce(retireCopy, adopted), room.lastMessage, xid);
}

export const messages = createReducer(initialState, {
  ...createInterruptionHandlers<MessagesState>(),

  rpcLoadRecentRoomsSuccess: (state, { response }) => response.rooms.reduce(receiveRoom, state),
  rpcLoadRoomSuccess: (state, { response: { room } }) => (room ? receiveRoom(state, room) : state),
  rpcLoadRecentMessagesRequest: (state, { request }) =>
    changeList(state, request.roomXID, request.pageSize, startPage),
  rpcLoadRecentMessagesSuccess(state, { request: { roomXID, pageSize, after, before }, response }) {
    const stored = response.messages.reduce((next, dto) => receiveMessage(next, dto, roomXID), state);
    const itemsTimestamps = response.messages.map(({ updatedAt }) => updatedAt);
    return changeList(
      stored,
      roomXID,
      pageSize,
      finishPage({ after, before, hasMorePages: response.hasMorePages, itemsTimestamps }),
    );
  },
  rpcLoadRecentMessagesFailure: (state, { request, error }) =>
    changeList(state, request.roomXID, request.pageSize, failPage(error)),

  rpcSendMessageRequest: (state, { locals: { placeholder } }) =>
    placeholder ? { ...state, unconfirmed: [...state.unconfirmed, placeholder] } : state,
  rpcSendMessageSuccess(state, { request, locals, response: { roomXID, message } }) {
    const settled = removeUnconfirmed(state, locals.placeholder?.xid);
    const adopted = request.roomXID
      ? settled
      : adoptDraft(settled, roomXID, (local) => local.roomXID === request.adXID);
    return putMessage(adopted, messageDtoToModel(message, roomXID));
  },
  rpcSendMessageFailure: (state, { locals, error }) => ({
    ...state,
    unconfirmed: state.unconfirmed.map((local) =>
      local.xid === locals.placeholder?.xid ? { ...local, sending: false, error } : local,
    ),
  }),
  deleteUndeliveredMessage: (state, { xid }) => removeUnconfirmed(state, xid),
  serverNewMessage: (state, { messages: dtos }) =>
    dtos.reduce((next, dto) => receiveMessage(next, dto, dto.roomXID), state),

  rpcUpdateMessageFieldsSuccess: (state, { locals, response: { messageXID, ...changes } }) =>
    messageXID ? updateMessage(state, locals.roomXID, messageXID, changes) : state,
  serverMessageUpdated: (state, { roomXID, xid, ...changes }) => updateMessage(state, roomXID, xid, changes),

  rpcDeleteRoomSuccess: (state, { request }) => removeRoom(state, request.roomXID),
  serverRoomDeleted: (state, deleted) => deleted.reduce((next, { xid }) => removeRoom(next, xid), state),
});
