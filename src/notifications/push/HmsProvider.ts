import { ErrorTracker } from "src/core";
import { engagement } from "src/platform/engagement";
import { type PushKitExtras, type PushKitMessage, pushKit } from "src/platform/push";
import { PushNotificationProvider } from "./PushNotificationProvider";
import { parsePushKitData, splitPushKitData } from "./pushKitData";
import { type PushMessageData, type PushMessageListener, PushMessageType } from "./types";

const ENGAGEMENT_SERVICE = "moengage";

/** Huawei's Push Kit. */
export class HmsProvider extends PushNotificationProvider {
  /** The engagement service follows the notifications of its campaigns itself. */
  static isNotificationFromMoEngage(extras: PushKitExtras | undefined): boolean {
    return extras?.push_from === ENGAGEMENT_SERVICE;
  }

  /** The system shows nothing of these messages, so the app does. */
  static async showHuaweiNotifications(message: PushKitMessage): Promise<void> {
    const { data, notification } = splitPushKitData(message);
    if (notification?.title && notification.body) {
      await pushKit.localNotification({
        title: notification.title,
        message: notification.body,
        priority: "max",
        importance: "max",
        bigPictureUrl: notification.imageURL,
        data: data as Readonly<Record<string, string>>,
      });
    }
  }

  static setHuaweiBackgroundMessageHandler(handler: (data: PushMessageData) => Promise<unknown>): void {
    pushKit.setBackgroundMessageHandler(async (message) => {
      try {
        await HmsProvider.showHuaweiNotifications(message);
      } catch (error) {
        ErrorTracker.captureException(error);
      }
      return handler(parsePushKitData(message) as PushMessageData);
    });
  }

  override onTokenReceived(callback: (token: string) => void) {
    pushKit
      .getToken("")
      .then(({ token }) => token && callback(token))
      .catch(ErrorTracker.captureException);
    return pushKit.onTokenReceived(({ token }) => callback(token));
  }

  override registerPushTokenToMoEngage(): void {
    this.onTokenReceived((token) => engagement.registerPushToken("pushKit", token));
  }

  override onMessage(callback: PushMessageListener) {
    return pushKit.onRemoteMessageReceived((message) =>
      callback(splitPushKitData(message).data, PushMessageType.DATA_ONLY),
    );
  }

  override onNotificationOpenedApp(callback: PushMessageListener) {
    return pushKit.onNotificationOpenedApp(({ extras }) => {
      if (!HmsProvider.isNotificationFromMoEngage(extras)) {
        callback(extras?.notification?.data, PushMessageType.DATA_ONLY);
      }
    });
  }

  override async getInitialNotificationData(): Promise<PushMessageData | undefined> {
    const extras = (await pushKit.getInitialNotification())?.extras;
    return HmsProvider.isNotificationFromMoEngage(extras) ? undefined : extras?.notification?.data;
  }
}
