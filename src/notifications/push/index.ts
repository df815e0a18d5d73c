export { registerBackgroundHandlers } from "./backgroundHandlers";
export { PushNotificationProviderFactory } from "./factory";
export { HmsProvider } from "./HmsProvider";
export type { PushNotificationProvider } from "./PushNotificationProvider";
export { type PushMessageData, PushMessageType } from "./types";
