import { getApplicationIconAsync } from "expo-intent-launcher";
import { system } from "../system";
import { createLine } from "./line.ts";
import { connection, phoneDevice } from "./phoneDevice";
import { phoneMessaging } from "./phoneMessaging";
import { createPushKit } from "./pushKit.ts";

export type * from "./types.ts";

const GOOGLE_SERVICES = "com.google.android.gms";

export const cloudMessaging = phoneMessaging;

export const pushKit = createPushKit(createLine("pushKit", connection), phoneDevice);

/** Whether the phone has Google's services; asked on phones of the "hms" build only. */
export const hasGoogleServices = async (): Promise<boolean> =>
  system.isAndroid && (await getApplicationIconAsync(GOOGLE_SERVICES)) !== "";

/** Phones start the root itself with this knowledge. */
export const isHeadlessLaunch = (): boolean => false;
