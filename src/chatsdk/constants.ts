export const PROTOCOL_VERSION = "0.0.32";

/** Milliseconds that a call waits for its reply. */
export const DEFAULT_RPC_CALL_TIMEOUT = 30_000;

export const DEFAULT_PAGE_SIZE = 15;

/** The names of the calls on the wire. */
export const NexilClientAction = {
  REFRESH_SESSION: "refresh_session",
  CLEAR_INBOX_UNREAD_COUNT: "clear_inbox_unread_count",
  DELETE_ROOM: "delete_room",
  LISTEN_TO_PRESENCE: "listen_to_presence",
  LOAD_BUYERS_FOR_AD: "load_buyers_for_ad",
  LOAD_RECENT_MESSAGES: "load_recent_messages",
  LOAD_RECENT_ROOMS: "load_recent_rooms",
  SEND_MESSAGE: "send_message",
  SEND_RECEIPTS: "send_receipts",
  SET_SUBSCRIPTION_MODE: "set_subscription_mode",
  UPDATE_USER_FIELDS: "update_user_fields",
  LOAD_ROOM: "load_room",
  LOAD_BLOCKED_USER: "load_blocked_user",
  BLOCK_USER: "block_user",
  LOAD_ROOM_EXTRAS: "load_room_extras",
  UPDATE_MESSAGE_FIELDS: "update_message_fields",
} as const;
export type NexilClientAction = (typeof NexilClientAction)[keyof typeof NexilClientAction];

export const NexilServerEvent = {
  SESSION_STARTED: "session_started",
  BLOCKED_CONTACT_UPDATED: "blocked_contact_updated",
  ERROR: "error",
  MESSAGE_UPDATED: "message_updated",
  NEW_MESSAGE: "new_message",
  NEW_RECEIPT: "new_receipt",
  PRESENCE_UPDATED: "presence_updated",
  ROOM_DELETED: "room_deleted",
  ROOM_UPDATED: "room_updated",
  INBOX_UNREAD_COUNT_UPDATED: "inbox_unread_count_updated",
} as const;
export type NexilServerEvent = (typeof NexilServerEvent)[keyof typeof NexilServerEvent];

export const SocketConnectionEvent = {
  CONNECTED: "connect",
  CONNECT_ERROR: "connect_error",
  DISCONNECTED: "disconnect",
} as const;
export type SocketConnectionEvent = (typeof SocketConnectionEvent)[keyof typeof SocketConnectionEvent];

export const SocketDisconnectReasons = { PING_TIMEOUT: "ping timeout" } as const;

/** What the connection tells the store besides the server's events. */
export const NexilConnectionEvent = {
  CONNECTION_DOWN: "connect_down",
  CONNECTION_ERROR: "connect_error",
  AUTH_REFRESH_FETCH: "auth_refresh_fetch",
  AUTH_REFRESH_USE: "auth_refresh_use",
  UNUSED: "unused",
} as const;
export type NexilConnectionEvent = (typeof NexilConnectionEvent)[keyof typeof NexilConnectionEvent];

export const ConnectionStatus = {
  NOT_CONNECTED: "not-connected",
  CONNECTING: "connecting",
  CONNECTED: "connected",
  DOWN: "down",
  ERROR: "error",
} as const;
export type ConnectionStatus = (typeof ConnectionStatus)[keyof typeof ConnectionStatus];

/** A headless connection hears nothing but the inbox's unread count. */
export const SubscriptionMode = {
  HEADLESS: "headless",
  FULL: "full",
} as const;
export type SubscriptionMode = (typeof SubscriptionMode)[keyof typeof SubscriptionMode];

export const MessageType = {
  AUDIO: "audio",
  FILES: "files",
  IMAGES: "images",
  LOCATION: "location",
  NEGOTIATION: "negotiation",
  PHONE_VIEW: "phoneview",
  SYSTEM: "system",
  TEXT: "text",
} as const;
export type MessageType = (typeof MessageType)[keyof typeof MessageType];

export const SystemMessageType = {
  SOLD: "sold",
  BANNED: "banned",
  UNBANNED: "unbanned",
} as const;
export type SystemMessageType = (typeof SystemMessageType)[keyof typeof SystemMessageType];

export const NegotiationState = {
  INITIATED: "initiated",
  BUYER_MADE_OFFER: "buyer_made_offer",
  SELLER_MADE_OFFER: "seller_made_offer",
  OFFER_REJECTED: "offer_rejected",
  ACCEPTED: "accepted",
} as const;
export type NegotiationState = (typeof NegotiationState)[keyof typeof NegotiationState];

export const PhoneNumberViewType = {
  SMS: "sms",
  CALL: "call",
} as const;
export type PhoneNumberViewType = (typeof PhoneNumberViewType)[keyof typeof PhoneNumberViewType];

export const RoomMemberRole = {
  BUYER: "buyer",
  OWNER: "owner",
  SELLER: "seller",
} as const;
export type RoomMemberRole = (typeof RoomMemberRole)[keyof typeof RoomMemberRole];

export const RoomState = {
  ACTIVE: "active",
  DISABLED: "disabled",
} as const;
export type RoomState = (typeof RoomState)[keyof typeof RoomState];

export const RoomReadOnlyReason = {
  BLOCKED_BY_SELLER: "blocked_by_seller",
  BLOCKED_BY_BUYER: "blocked_by_buyer",
  AD_INACTIVE: "ad_inactive",
  AD_SOLD: "ad_sold",
  CONTACT_BANNED: "contact_banned",
  READONLY_ROLE: "readonly_role",
} as const;
export type RoomReadOnlyReason = (typeof RoomReadOnlyReason)[keyof typeof RoomReadOnlyReason];

export const RoomDisabledReason = {
  BLOCKED_BY_CURRENT_USER: "blockedByCurrentUser",
  BLOCKED_BY_OTHER_USER: "blockedByOtherUser",
  DELETED_AD: "deletedAd",
  INACTIVE_AD: "inactiveAd",
  SOLD_AD: "soldAd",
  REJECTED_AD: "rejectedAd",
  SOFT_REJECTED_AD: "softRejectedAd",
  ARCHIVED_AD: "archivedAd",
} as const;
export type RoomDisabledReason = (typeof RoomDisabledReason)[keyof typeof RoomDisabledReason];

export const RoomFilterType = {
  BUYING: "buying",
  SELLING: "selling",
  UNREAD: "unread",
  IMPORTANT: "important",
} as const;
export type RoomFilterType = (typeof RoomFilterType)[keyof typeof RoomFilterType];

export const RoomsFilter = {
  ALL: "all",
  ALL_IMPORTANT: "all-important",
  ALL_UNREAD: "all-unread",
  BUYING: "buying",
  BUYING_IMPORTANT: "buying-important",
  BUYING_UNREAD: "buying-unread",
  SELLING: "selling",
  SELLING_IMPORTANT: "selling-important",
  SELLING_UNREAD: "selling-unread",
} as const;
export type RoomsFilter = (typeof RoomsFilter)[keyof typeof RoomsFilter];

/** The chat's own names, apart from the marketplace's. */
export const AdState = {
  ACTIVE: "active",
  INACTIVE: "inactive",
  UNPUBLISHED: "deleted",
  PENDING: "pending",
  REJECTED: "rejected",
  SOLD: "sold",
  ARCHIVED: "archived",
  LIMITED: "limited",
  SOFT_REJECTED: "soft_rejected",
} as const;
export type AdState = (typeof AdState)[keyof typeof AdState];

export const UserState = {
  ACTIVE: "active",
  LIMITED: "limited",
  BANNED: "banned",
  ARCHIVED: "archived",
} as const;
export type UserState = (typeof UserState)[keyof typeof UserState];

export const ContactState = {
  ACTIVE: "active",
  BLOCKED: "blocked",
} as const;
export type ContactState = (typeof ContactState)[keyof typeof ContactState];

export const ChatPushNotifications = { NEW_MESSAGE: "new_message" } as const;

export const StoragePaths = {
  SENT_IMAGES: "sentImages",
  SENT_RECORDINGS: "sentRecordings",
  SENT_FILES: "sentFiles",
} as const;
export type StoragePaths = (typeof StoragePaths)[keyof typeof StoragePaths];

/** Codes that may cross to a peer. */
export const NexilPublicErrorCode = {
  CLIENT_ERROR: "client_error",
  CONNECTION_ERROR: "connection_error",
  SERVER_ERROR: "server_error",
  BAD_REQUEST: "bad_request",
  RESOURCE_NOT_FOUND: "resource_not_found",
  UNAUTHORIZED: "unauthorized",
} as const;
export type NexilPublicErrorCode = (typeof NexilPublicErrorCode)[keyof typeof NexilPublicErrorCode];

/** Codes that stay on the side that raised them. */
export const NexilPrivateErrorCode = {
  DATA_INTEGRITY: "data_integrity",
  HTTP_ERROR: "http_error",
  MISCONFIGURED: "misconfigured",
  /** What a message answers has changed meanwhile. */
  OUTDATED: "outdated",
  PROGRAMMING: "programming",
  RATE_LIMITED: "rate_limited",
  TIMEOUT: "timeout",
  UNKNOWN: "unknown",
  UNSERIALIZABLE: "unserializable",
} as const;
export type NexilPrivateErrorCode = (typeof NexilPrivateErrorCode)[keyof typeof NexilPrivateErrorCode];
