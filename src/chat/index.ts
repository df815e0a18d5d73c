export * from "./client";
export * from "./constants";
export { chatSaga, initializeChatSaga, trackChatSaga } from "./sagas";
export * from "./selectors";
export type * from "./types";
