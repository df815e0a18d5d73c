import { getApplicationIconAsync } from "expo-intent-launcher";
import { dismissAllNotificationsAsync } from "expo-notifications";
import { hasServicesFile } from "../release/projectKeys";
import { system } from "../system";
import { createCloudMessaging } from "./cloudMessaging.ts";
import { createLine } from "./line.ts";
import { connection, phoneDevice } from "./phoneDevice";
import { phoneMessaging } from "./phoneMessaging";
import { createPushKit } from "./pushKit.ts";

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

/** Asked on phones of the "hms" build only. The toolkit throws for an app that the phone lacks. */
export const hasGoogleServices = async (): Promise<boolean> =>
  system.isAndroid &&
  getApplicationIconAsync(GOOGLE_SERVICES).then(
    () => true,
    () => false,
  );

/** Phones start the root itself with this knowledge. */
export const isHeadlessLaunch = (): boolean => false;
