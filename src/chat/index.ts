export * from "./client";
export { ChatUnavailable } from "./components/ChatUnavailable";
export * from "./constants";
export {
  useActiveChatRoomContactInfo,
  useAskForReview,
  useAutoTrackChatClose,
  useBlockUserAction,
  useHandleChatRoomFocus,
} from "./hooks";
export { openExternalChatLink } from "./links";
export { chatSaga, initializeChatSaga, trackChatSaga } from "./sagas";
export * from "./selectors";
export type * from "./types";
