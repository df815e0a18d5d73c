import { simulation } from "../browser/simulation.ts";
import { browserDevice, connection } from "./browserDevice.ts";
import { createCloudMessaging } from "./cloudMessaging.ts";
import { createLine } from "./line.ts";
import { createPushKit } from "./pushKit.ts";

export { filterMessages } from "./filter.ts";
export { isHeadlessLaunch } from "./launch.ts";
export { clearNotifications, dismissNotifications } from "./tray.ts";
export type * from "./types.ts";

export const cloudMessaging = createCloudMessaging(createLine("fcm", connection), browserDevice);

export const pushKit = createPushKit(createLine("pushKit", connection), browserDevice);

/** Whether the phone has Google's services; asked on phones of the "hms" build only. */
export const hasGoogleServices = async (): Promise<boolean> => simulation.settings.get().googleServices;
