import { ErrorTracker } from "src/core";
import { engagement } from "src/platform/engagement";
import { type CloudMessage, cloudMessaging } from "src/platform/push";
import { system } from "src/platform/system";
import { PushNotificationProvider } from "./PushNotificationProvider";
import { type PushMessageData, type PushMessageListener, PushMessageType } from "./types";

const passTo =
  (callback: PushMessageListener) =>
  ({ data, notification }: CloudMessage): void =>
    callback(data, notification ? PushMessageType.NOTIFICATION : PushMessageType.DATA_ONLY);

/** Firebase Cloud Messaging. */
export class FcmProvider extends PushNotificationProvider {
  override onTokenReceived(callback: (token: string) => void): undefined {
    cloudMessaging
      .getToken()
      .then((token) => token && callback(token))
      .catch(ErrorTracker.captureException);
  }

  override registerPushTokenToMoEngage(): void {
    this.onTokenReceived((token) => {
      // On iOS the engagement service takes the system's own token by itself.
      if (!system.isIOS) {
        engagement.registerPushToken("fcm", token);
      }
    });
  }

  override onMessage(callback: PushMessageListener): () => void {
    return cloudMessaging.onMessage(passTo(callback));
  }

  override onNotificationOpenedApp(callback: PushMessageListener): () => void {
    return cloudMessaging.onNotificationOpenedApp(passTo(callback));
  }

  override async getInitialNotificationData(): Promise<PushMessageData | undefined> {
    return (await cloudMessaging.getInitialNotification())?.data;
  }
}
