export { type NexilAction, NexilFSA, NexilFSAType } from "./actions";
export { type ClientConfig, NexilClientConfig } from "./config";
export * from "./constants";
export * from "./errors";
export { NexilChatSDK, NexilEffects, NexilSelectors } from "./facade";
export {
  areNegotiationsEqual,
  canMoveToNegotiationState,
  getPossibleNegotiationNextStates,
} from "./negotiation";
export { createNexilReducers } from "./reducer";
export {
  getBlockedUsersByRoom,
  getLastMessageByRoomXID,
  getMessageTypes,
  getPresenceOfRoom,
  getRoomBlockingInfo,
  isAdEditor,
  isMessageRead,
  isMessageReceived,
  isRoomAt,
  shouldMarkAsRead,
  shouldMarkAsReceived,
  sortMessagesAscending,
  sortRoomsDescending,
} from "./rules";
export type * from "./types";
