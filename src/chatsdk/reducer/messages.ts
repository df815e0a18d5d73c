import { NexilPrivateErrorCode, NexilPublicErrorCode } from "../constants";
import { findIn, listOf, putInto } from "../messageLog";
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

const writeMessage = (state: MessagesState, message: MessageModel): MessagesState => ({
  ...state,
  messagesByRoom: {
    ...state.messagesByRoom,
    [message.roomXID]: putInto(state.messagesByRoom[message.roomXID], message),
  },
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

const findStored = (state: MessagesState, { roomXID, xid, createdAt }: MessageModel) =>
  findIn(state.messagesByRoom[roomXID], xid, createdAt);

/** A late answer does not undo a newer change. */
const putMessage = (state: MessagesState, message: MessageModel) =>
  (findStored(state, message)?.updatedAt ?? 0) < message.updatedAt ? writeMessage(state, message) : state;

/** A message that is new here also retires the placeholder or the undelivered copy that stood for it. */
function receiveMessage(state: MessagesState, dto: MessageDTO, roomXID: string): MessagesState {
  const message = messageDtoToModel(dto, roomXID);
  return putMessage(findStored(state, message) ? state : retireCopy(state, message), message);
}

function handleMessageUpdated(
  state: MessagesState,
  roomXID: string,
  xid: string,
  changes: Partial<MessageDTO>,
): MessagesState {
  const message = findIn(state.messagesByRoom[roomXID], xid);
  return message ? writeMessage(state, { ...message, ...changes }) : state;
}

/** Moves what was written in a draft into the room that the draft became. */
function adoptDraft(
  state: MessagesState,
  roomXID: string,
  belongs: (local: UnconfirmedMessage) => boolean,
  answeredXID?: string,
): MessagesState {
  if (!state.unconfirmed.some(belongs)) {
    return state;
  }
  const unconfirmed = state.unconfirmed.map((local) => (belongs(local) ? { ...local, roomXID } : local));
  // The echo of a draft's message comes under the real room, where its placeholder was not yet.
  return listOf(state.messagesByRoom[roomXID])
    .filter(({ xid }) => xid !== answeredXID)
    .reduce(retireCopy, { ...state, unconfirmed });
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
  const { xid, adXID } = room;
  const adopted = adoptDraft(
    state,
    xid,
    (local) => local.roomXID === adXID && isRoomAt(room, { adXID, contactXID: local.draftContactXID }),
  );
  return receiveMessage(adopted, room.lastMessage, xid);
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
      : adoptDraft(settled, roomXID, (local) => local.roomXID === request.adXID, message.xid);
    return putMessage(adopted, messageDtoToModel(message, roomXID));
  },
  rpcSendMessageFailure(state, { locals, error }) {
    const xid = locals.placeholder?.xid;
    if (error.code === NexilPrivateErrorCode.OUTDATED) {
      return removeUnconfirmed(state, xid);
    }
    const unconfirmed = state.unconfirmed.map((local) =>
      local.xid === xid ? { ...local, sending: false, error } : local,
    );
    return { ...state, unconfirmed };
  },
  deleteUndeliveredMessage: (state, { xid }) => removeUnconfirmed(state, xid),
  serverNewMessage: (state, { messages: dtos }) =>
    dtos.reduce((next, dto) => receiveMessage(next, dto, dto.roomXID), state),

  rpcUpdateMessageFieldsSuccess: (state, { locals, response: { messageXID, ...changes } }) =>
    messageXID ? handleMessageUpdated(state, locals.roomXID, messageXID, changes) : state,
  serverMessageUpdated: (state, { roomXID, xid, ...changes }) =>
    handleMessageUpdated(state, roomXID, xid, changes),

  rpcLoadRoomFailure: (state, { request: { roomXID }, error }) =>
    roomXID && error.code === NexilPublicErrorCode.RESOURCE_NOT_FOUND ? removeRoom(state, roomXID) : state,
  rpcDeleteRoomSuccess: (state, { request }) => removeRoom(state, request.roomXID),
  serverRoomDeleted: (state, deleted) => deleted.reduce((next, { xid }) => removeRoom(next, xid), state),
});
