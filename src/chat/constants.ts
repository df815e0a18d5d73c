export const ChatStatus = {
  MAINTENANCE: "maintenance",
  UNAUTHENTICATED: "unauthenticated",
  BANNED: "banned",
  /** Signed in, but not connected. */
  LOADING: "loading",
  ACTIVE: "active",
} as const;
export type ChatStatus = (typeof ChatStatus)[keyof typeof ChatStatus];

export const ChatSDKStatus = {
  SDK_NOT_INITIALIZED: "sdk_not_initialized",
  SDK_INITIALIZED: "sdk_initialized",
} as const;
export type ChatSDKStatus = (typeof ChatSDKStatus)[keyof typeof ChatSDKStatus];

export const TrackChatAction = { TRACK_CHAT_MESSAGE: "TRACK_CHAT_MESSAGE" } as const;

export const ChatActions = {
  SEND_TEXT_MESSAGE: "CHAT/SEND_TEXT_MESSAGE",
  SEND_LOCATION_MESSAGE: "CHAT/SEND_LOCATION_MESSAGE",
  SEND_NEGOTIATION_MESSAGE: "CHAT/SEND_NEGOTIATION_MESSAGE",
  DELETE_ROOM: "CHAT/DELETE_ROOM",
  DELETE_ACTIVE_ROOM: "CHAT/DELETE_ACTIVE_ROOM",
  BLOCK_USER: "CHAT/BLOCK_USER",
  BLOCK_ACTIVE_ROOM_USER: "CHAT/BLOCK_ACTIVE_ROOM_USER",
  CHAT_ROOM_ACTIONS: "CHAT/CHAT_ROOM_ACTIONS",
  NAVIGATE_TO_SELLER_PROFILE: "CHAT/NAVIGATE_TO_SELLER_PROFILE",
  NAVIGATE_TO_CHAT_LINK: "CHAT/NAVIGATE_TO_CHAT_LINK",
} as const;

/** The choices of a room's options menu. */
export const ChatRoomActions = {
  DELETE_ROOM: "delete_room",
  REPORT_USER: "report_user",
  BLOCK_USER: "block_user",
  SHOW_TIPS: "show_tips",
  TRACK_OPEN_OPTIONS: "track_open_options",
} as const;
export type ChatRoomActions = (typeof ChatRoomActions)[keyof typeof ChatRoomActions];
