import { appLifecycle } from "../appLifecycle";
import { simulation } from "../browser/simulation.ts";
import { type PushDevice, tellOnce, toNotification } from "./delivery.ts";
import { getLaunchingMessage, isHeadlessLaunch } from "./launch.ts";
import type { Connection } from "./line.ts";
import { showNotification } from "./tray.ts";

export const connection: Connection = {
  isOpen: () => (simulation.settings.get().connection ?? "online") === "online",
  onChange: (listener) => simulation.settings.subscribe(listener),
};

export const browserDevice: PushDevice = {
  isInForeground: () => !isHeadlessLaunch() && appLifecycle.currentState() === "active",
  showNotification,
  onNotificationOpened: simulation.openedNotifications.subscribe,
  getInitialNotification: tellOnce(async () => {
    const message = await getLaunchingMessage();
    return message && toNotification(message);
  }),
  getHeadlessMessage: () => (isHeadlessLaunch() ? getLaunchingMessage() : null),
};
