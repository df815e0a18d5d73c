import { openNotification, simulation } from "../browser/simulation.ts";
import { permissions } from "../permissions";
import type { PushData, SystemNotification } from "./types.ts";

const shownInBrowser = new Set<Notification>();

function showInBrowser({ id, title = "", body, image }: SystemNotification): void {
  if (typeof Notification === "undefined" || Notification.permission !== "granted") {
    return;
  }
  try {
    const shown = new Notification(title, { body, icon: image, tag: id });
    shownInBrowser.add(shown);
    shown.onclose = () => shownInBrowser.delete(shown);
    shown.onclick = () => {
      window.focus();
      shown.close();
      openNotification(id);
    };
  } catch {
    // Browsers of phones show notifications through a service worker only; the list below has them all.
  }
}

/** Puts a notification into the system's list, if the person lets the app do so. */
export async function showNotification(notification: SystemNotification): Promise<void> {
  if ((await permissions.checkNotifications()) !== "granted") {
    return;
  }
  simulation.notifications.set([...simulation.notifications.get(), notification]);
  showInBrowser(notification);
}

export async function dismissNotifications(isSettled: (data: PushData) => boolean): Promise<void> {
  const left = simulation.notifications.get().filter(({ data }) => !isSettled(data));
  simulation.notifications.set(left);
  const isLeft = ({ tag }: Notification) => left.some(({ id }) => id === tag);
  shownInBrowser.forEach((shown) => void (isLeft(shown) || shown.close()));
}

export const clearNotifications = () => dismissNotifications(() => true);
