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
