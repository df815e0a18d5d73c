import { NexilClientConfig } from "./config";
import * as effects from "./effects";
import * as attachments from "./hooks/attachments";
import * as automatic from "./hooks/automatic";
import * as effectHooks from "./hooks/effectHooks";
import { useChatMessages, useChatRooms } from "./hooks/lists";
import * as roomActions from "./hooks/roomActions";
import * as roomInfo from "./hooks/roomInfo";
import * as selectorHooks from "./hooks/selectorHooks";
import { markAsReceivedBackgroundHandler } from "./http";
import * as selectors from "./selectors";

export const NexilSelectors = Object.freeze({ ...selectors, ...selectorHooks });

export const NexilEffects = Object.freeze({ ...effects, ...effectHooks });

/** What a screen needs, with selectors and thunks already put together. */
export const NexilChatSDK = Object.freeze({
  ClientConfig: NexilClientConfig,
  markAsReceivedBackgroundHandler,
  sendActiveRoomLocationMessage: effects.sendActiveRoomLocationMessage,
  sendPhoneViewMessage: effects.sendPhoneViewMessage,
  useActiveChatRoom: selectorHooks.useActiveRoom,
  useActiveRoomSendLocationMessage: effectHooks.useActiveRoomSendLocationMessage,
  useActiveRoomSendTextMessage: effectHooks.useActiveRoomSendTextMessage,
  useChatMessages,
  useChatRooms,
  useHasInboxUnreadMessages: selectorHooks.useHasInboxUnreadMessages,
  useInboxUnreadCount: selectorHooks.useInboxUnreadCount,
  useIsLoggedIn: selectorHooks.useConnectionEnabled,
  useRoomContactReceipt: selectorHooks.useRoomContactReceipt,
  useRoomLastMessage: selectorHooks.useRoomLastMessage,
  useRoomNegotiationInfo: selectorHooks.useRoomNegotiationInfo,
  useRoomReadIndicators: selectorHooks.useRoomReadIndicators,
  useRoomUnreadCount: selectorHooks.useRoomUnreadCount,
  useSendNegotiationMessagesMap: effectHooks.useGetNegotiationActions,
  useSendPhoneViewMessage: effectHooks.useSendPhoneViewMessage,
  ...attachments,
  ...automatic,
  ...roomActions,
  ...roomInfo,
});
