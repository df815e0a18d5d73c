import { createDelivery, type PushDevice } from "./delivery.ts";
import type { PushLine, SentMessage } from "./line.ts";
import type {
  EndSubscription,
  OpenedPushKitNotification,
  PushKit,
  PushKitMessage,
  PushKitSubscription,
  SystemNotification,
} from "./types.ts";

const CAMPAIGNS = "moengage";

const toSubscription = (end: EndSubscription): PushKitSubscription => ({ remove: end });

function toPushKitMessage({ raw, data, notification }: SentMessage): PushKitMessage {
  if (raw !== undefined) {
    return { data: raw };
  }
  if (!data && !notification) {
    return {};
  }
  const display = notification && {
    notification: { title: notification.title, body: notification.body, imageURL: notification.image },
  };
  return { data: JSON.stringify({ ...data, ...display }) };
}

const toOpened = ({ data, isCampaign }: SystemNotification): OpenedPushKitNotification => ({
  extras: { push_from: isCampaign ? CAMPAIGNS : undefined, notification: { data } },
});

let shown = 0;

export function createPushKit(line: PushLine, device: PushDevice): PushKit {
  const delivery = createDelivery(line, device, { systemShowsMessages: false });
  return {
    getToken: async () => ({ token: (await line.getToken()) ?? undefined }),
    onTokenReceived: (listener) => toSubscription(line.onToken((token) => listener({ token }))),
    onRemoteMessageReceived: (listener) =>
      toSubscription(delivery.onMessage((message) => listener(toPushKitMessage(message)))),
    onNotificationOpenedApp: (listener) =>
      toSubscription(device.onNotificationOpened((notification) => listener(toOpened(notification)))),
    async getInitialNotification() {
      const notification = await device.getInitialNotification();
      return notification && toOpened(notification);
    },
    localNotification({ title, message, bigPictureUrl, data }) {
      shown += 1;
      return device.showNotification({
        id: `local-${shown}`,
        title,
        body: message,
        image: bigPictureUrl,
        data,
      });
    },
    setBackgroundMessageHandler: (handler) =>
      delivery.setBackgroundHandler((message) => handler(toPushKitMessage(message))),
  };
}
