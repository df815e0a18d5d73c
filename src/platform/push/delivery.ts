import { createSignal } from "../signal";
import { isMessageWanted } from "./filter.ts";
import type { PushLine, SentMessage } from "./line.ts";
import type { EndSubscription, SystemNotification } from "./types.ts";

/** What the push services need of the device they run on. */
export interface PushDevice {
  isInForeground(): boolean;
  showNotification(notification: SystemNotification): Promise<void>;
  onNotificationOpened(listener: (notification: SystemNotification) => void): EndSubscription;
  /** The notification whose tap started the app. */
  getInitialNotification(): Promise<SystemNotification | null>;
  /** The message for which the system started the app without a screen. */
  getHeadlessMessage(): Promise<SentMessage> | null;
}

/** The first screen is chosen anew when a maintenance is over. That is no second tap. */
export function tellOnce(
  readInitialNotification: PushDevice["getInitialNotification"],
): PushDevice["getInitialNotification"] {
  let isTold = false;
  return async () => {
    if (isTold) {
      return null;
    }
    isTold = true;
    return readInitialNotification();
  };
}

export const toNotification = ({
  id,
  notification,
  data = {},
  isCampaign,
}: SentMessage): SystemNotification => ({ ...notification, id, data, isCampaign });

type Handler = (message: SentMessage) => Promise<unknown>;

/** Gives each message to the listeners of the open app, or to the handler that works behind it. */
export function createDelivery(
  line: PushLine,
  device: PushDevice,
  { systemShowsMessages }: { systemShowsMessages: boolean },
) {
  const foreground = createSignal<SentMessage>();
  let isFollowing = false;
  let handler: Handler | null = null;

  function deliverInBackground(message: SentMessage): void {
    if (systemShowsMessages && message.notification) {
      void device.showNotification(toNotification(message));
    }
    void handler?.(message);
  }

  async function deliver(message: SentMessage): Promise<void> {
    const pass = device.isInForeground() ? foreground.emit : deliverInBackground;
    if (await isMessageWanted(message.data)) {
      pass(message);
    }
  }

  async function deliverHeadless(): Promise<void> {
    const message = await device.getHeadlessMessage();
    if (message?.service === line.service && (await isMessageWanted(message.data))) {
      deliverInBackground(message);
    }
  }

  return {
    onMessage(listener: (message: SentMessage) => void): EndSubscription {
      if (!isFollowing) {
        isFollowing = true;
        line.onMessage((message) => void deliver(message));
      }
      return foreground.subscribe(listener);
    },
    setBackgroundHandler(next: Handler): void {
      handler = next;
      void deliverHeadless();
    },
  };
}
