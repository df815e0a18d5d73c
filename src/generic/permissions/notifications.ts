import { useEffect, useState } from "react";
import { ErrorTracker } from "src/core";
import { permissions } from "src/platform/permissions";
import { system } from "src/platform/system";
import { OpenAppSettings } from "./settings";

const request = async () => (await permissions.requestNotifications(["alert", "sound"])) === "granted";

export const hasNotificationsPermission = async () => (await permissions.checkNotifications()) === "granted";

/** Asks for notifications. Where iOS would not show the question again, the settings open instead. */
export async function checkAndRequestNotificationsPermission(): Promise<boolean> {
  if (system.isAndroid) {
    return request();
  }
  const status = await permissions.checkNotifications();
  if (status === "blocked") {
    await OpenAppSettings.open();
    return false;
  }
  return status === "granted" || request();
}

/** Nothing until the device has answered. */
export function useHasNotificationsPermission(): boolean | undefined {
  const [isGranted, setGranted] = useState<boolean>();
  useEffect(() => {
    hasNotificationsPermission().then(setGranted, ErrorTracker.captureException);
  }, []);
  return isGranted;
}
