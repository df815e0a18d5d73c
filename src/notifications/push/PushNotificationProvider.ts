import type { PushMessageData, PushMessageListener, PushSubscription } from "./types";

/** One way in which push messages reach the device. */
export abstract class PushNotificationProvider {
  /** Calls back with the device's token now and, where the service tells of changes, later. */
  abstract onTokenReceived(callback: (token: string) => void): PushSubscription;

  abstract registerPushTokenToMoEngage(): void;

  /** Messages that come while the app is in the foreground. */
  abstract onMessage(callback: PushMessageListener): PushSubscription;

  /** Tapped notifications that bring the running app to the foreground. */
  abstract onNotificationOpenedApp(callback: PushMessageListener): PushSubscription;

  /** The message whose tap started the app. */
  abstract getInitialNotificationData(): Promise<PushMessageData | undefined>;

  removeListener(subscription: PushSubscription): void {
    if (typeof subscription === "function") {
      subscription();
    } else {
      subscription?.remove();
    }
  }
}
