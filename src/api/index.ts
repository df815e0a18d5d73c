export * from "./challenge";
export { KordaFirebaseChatApi, KordaNexilChatApi } from "./chatLookup";
export * from "./clients";
export * from "./http";
export * from "./ingest";
export * from "./korda";
export * from "./remoteConfig";
export * from "./resource";
export { type ActionableToast, API_SHELL, type ApiShell } from "./shell";
