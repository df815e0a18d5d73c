import { createDelivery, type PushDevice } from "./delivery.ts";
import type { PushLine, SentMessage } from "./line.ts";
import type { CloudMessage, CloudMessaging, SystemNotification } from "./types.ts";

const toCloudMessage = ({ id, notification, data }: SentMessage): CloudMessage => ({
  messageId: id,
  notification,
  data,
});

const toOpened = ({ id, title, body, image, data }: SystemNotification): CloudMessage => ({
  messageId: id,
  notification: { title, body, image },
  data,
});

export function createCloudMessaging(line: PushLine, device: PushDevice): CloudMessaging {
  const delivery = createDelivery(line, device, { systemShowsMessages: true });
  return {
    getToken: line.getToken,
    onMessage: (listener) => delivery.onMessage((message) => listener(toCloudMessage(message))),
    onNotificationOpenedApp: (listener) =>
      device.onNotificationOpened((notification) => listener(toOpened(notification))),
    async getInitialNotification() {
      const notification = await device.getInitialNotification();
      return notification && toOpened(notification);
    },
    setBackgroundMessageHandler: (handler) =>
      delivery.setBackgroundHandler((message) => handler(toCloudMessage(message))),
  };
}
