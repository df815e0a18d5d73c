import { getApplicationIconAsync } from "expo-intent-launcher";
import {
  dismissAllNotificationsAsync,
  dismissNotificationAsync,
  getPresentedNotificationsAsync,
} from "expo-notifications";
import { hasServicesFile } from "../release/projectKeys";
import { system } from "../system";
import { createCloudMessaging } from "./cloudMessaging.ts";
import { createLine } from "./line.ts";
import { connection, phoneDevice, toSystemNotification } from "./phoneDevice";
import { phoneMessaging } from "./phoneMessaging";
import { createPushKit } from "./pushKit.ts";
import type { PushData } from "./types.ts";

export { filterMessages } from "./filter.ts";
export type * from "./types.ts";

const GOOGLE_SERVICES = "com.google.android.gms";

/** Without Google's services file the app listens to the sandbox's push server, as it does in a browser. */
export const cloudMessaging = hasServicesFile
  ? phoneMessaging
  : createCloudMessaging(createLine("fcm", connection), phoneDevice);

export const pushKit = createPushKit(createLine("pushKit", connection), phoneDevice);

/** Takes all that the system shows of the app's messages away. */
export const clearNotifications = dismissAllNotificationsAsync;

/** Takes only those away whose subject is settled. */
export async function dismissNotifications(isSettled: (data: PushData) => boolean): Promise<void> {
  const shown = (await getPresentedNotificationsAsync()).map(toSystemNotification);
  const settled = shown.filter(({ data }) => isSettled(data));
  await Promise.all(settled.map(({ id }) => dismissNotificationAsync(id)));
}

/** Asked on phones of the "hms" build only. The toolkit throws for an app that the phone lacks. */
export const hasGoogleServices = async (): Promise<boolean> =>
  system.isAndroid &&
  getApplicationIconAsync(GOOGLE_SERVICES).then(
    () => true,
    () => false,
  );

/** Phones start the root itself with this knowledge. */
export const isHeadlessLaunch = (): boolean => false;
