import type { UserDetails } from "src/domain";
import { type ConnectionStatus, NexilClientAction, type SubscriptionMode } from "./constants";
import type { Calls, ChatAd, ErrorState, RoomAddress, ServerEvents, UnconfirmedMessage } from "./types";

const EVENT_TYPES = {
  roomActiveChanged: "nexil/rooms/activeChanged",
  subscriptionModeChange: "nexil/connection/modeChange",
  connectionToggled: "nexil/connection/toggled",
  connectionStatusChanged: "nexil/connection/statusChanged",
  connectionUserChanged: "nexil/connection/userChanged",
  connectionUserLeft: "nexil/connection/userLeft",
  connectionRefreshFetch: "nexil/connection/refreshFetch",
  connectionError: "nexil/connection/connectionError",
  deleteUndeliveredMessage: "nexil/messages/deleteUndeliveredMessage",
  serverBlockedContactUpdated: "nexil/server/blockedContactUpdated",
  serverError: "nexil/server/error",
  serverLoggedIn: "nexil/server/loggedIn",
  serverMessageUpdated: "nexil/server/messageUpdated",
  serverNewMessage: "nexil/server/newMessage",
  serverNewReceipts: "nexil/server/newReceipts",
  serverPresenceUpdated: "nexil/server/presenceUpdated",
  serverRoomDeleted: "nexil/server/roomDeleted",
  serverRoomUpdated: "nexil/server/roomUpdated",
  serverInboxUnreadCountUpdated: "nexil/server/inboxUnreadCountUpdated",
} as const;

interface EventPayloads {
  roomActiveChanged: RoomAddress;
  subscriptionModeChange: { mode: SubscriptionMode };
  connectionToggled: { enabled: boolean };
  connectionStatusChanged: { status: ConnectionStatus };
  connectionUserChanged: { userXID: string };
  connectionUserLeft: undefined;
  connectionRefreshFetch: undefined;
  connectionError: { error: unknown };
  deleteUndeliveredMessage: { xid: string; roomXID: string };
  serverBlockedContactUpdated: ServerEvents["blocked_contact_updated"];
  serverError: ErrorState;
  serverLoggedIn: { userXID: string };
  serverMessageUpdated: ServerEvents["message_updated"];
  serverNewMessage: { messages: ServerEvents["new_message"]; myUserXID: string };
  serverNewReceipts: { receipts: ServerEvents["new_receipt"]; myUserXID: string };
  serverPresenceUpdated: ServerEvents["presence_updated"];
  serverRoomDeleted: ServerEvents["room_deleted"];
  serverRoomUpdated: ServerEvents["room_updated"];
  serverInboxUnreadCountUpdated: ServerEvents["inbox_unread_count_updated"];
}

/** The calls that go over the socket, with their names on the wire. */
export const WIRE_NAMES = {
  refreshSession: NexilClientAction.REFRESH_SESSION,
  loadBuyersForAd: NexilClientAction.LOAD_BUYERS_FOR_AD,
  clearInboxUnreadCount: NexilClientAction.CLEAR_INBOX_UNREAD_COUNT,
  deleteRoom: NexilClientAction.DELETE_ROOM,
  loadRoom: NexilClientAction.LOAD_ROOM,
  loadRecentMessages: NexilClientAction.LOAD_RECENT_MESSAGES,
  loadRecentRooms: NexilClientAction.LOAD_RECENT_ROOMS,
  sendMessage: NexilClientAction.SEND_MESSAGE,
  sendReceipts: NexilClientAction.SEND_RECEIPTS,
  setSubscriptionMode: NexilClientAction.SET_SUBSCRIPTION_MODE,
  updateRoomUserFields: NexilClientAction.UPDATE_USER_FIELDS,
  loadBlockedUser: NexilClientAction.LOAD_BLOCKED_USER,
  blockUser: NexilClientAction.BLOCK_USER,
  updateMessageFields: NexilClientAction.UPDATE_MESSAGE_FIELDS,
} as const;

export type SocketCall = keyof typeof WIRE_NAMES;

export type Rpc = { [Name in SocketCall]: Calls[(typeof WIRE_NAMES)[Name]] } & {
  loadAdsByXID: { request: { adXIDs: string[] }; response: ChatAd[] };
  loadContactsByXID: { request: { userXIDs: string[] }; response: UserDetails[] };
};

/** What travels with a call's actions without being sent. */
interface Locals {
  sendMessage: { placeholder?: UnconfirmedMessage; draft?: RoomAddress };
  updateMessageFields: { roomXID: string };
}

export type RpcRequest<Name extends keyof Rpc> = {
  request: Rpc[Name]["request"];
} & (Name extends keyof Locals ? { locals: Locals[Name] } : unknown);

type RpcPayloads = { [Name in keyof Rpc as `rpc${Capitalize<Name>}Request`]: RpcRequest<Name> } & {
  [Name in keyof Rpc as `rpc${Capitalize<Name>}Success`]: RpcRequest<Name> & {
    response: Rpc[Name]["response"];
    settledAt: number;
  };
} & {
  [Name in keyof Rpc as `rpc${Capitalize<Name>}Failure`]: RpcRequest<Name> & {
    error: ErrorState;
    settledAt: number;
  };
};

export type Payloads = EventPayloads & RpcPayloads;

export type NexilAction<Payload = unknown> = {
  type: string;
  payload: Payload;
  /** The call's number, on the actions of a call over the socket. */
  ack?: number;
};

const STEPS = ["request", "success", "failure"] as const;

export const getRpcType = (name: string, step: (typeof STEPS)[number]) => `nexil/rpc/${name}/${step}`;

const capitalize = (word: string) => word.charAt(0).toUpperCase() + word.slice(1);

const RPC_TYPES = Object.fromEntries(
  [...Object.keys(WIRE_NAMES), "loadAdsByXID", "loadContactsByXID"].flatMap((name) =>
    STEPS.map((step) => [`rpc${capitalize(name)}${capitalize(step)}`, getRpcType(name, step)]),
  ),
) as Record<keyof RpcPayloads, string>;

export const NexilFSAType = { ...EVENT_TYPES, ...RPC_TYPES };

type Creator<Payload> = [Payload] extends [undefined]
  ? () => NexilAction<undefined>
  : (payload: Payload) => NexilAction<Payload>;

export const NexilFSA = Object.fromEntries(
  Object.entries(NexilFSAType).map(([key, type]) => [key, (payload: unknown) => ({ type, payload })]),
) as { [Key in keyof Payloads]: Creator<Payloads[Key]> };
