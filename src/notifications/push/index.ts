export { registerBackgroundHandlers } from "./backgroundHandlers";
export { PushNotificationProviderFactory } from "./factory";
export { HmsProvider } from "./HmsProvider";
export type { PushNotificationProvider } from "./PushNotificationProvider";
export {
  type PushMessageData,
  type PushMessageListener,
  PushMessageType,
  type PushSubscription,
} from "./types";
