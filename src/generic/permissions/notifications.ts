import { useEffect, useState } from "react";
import { useReturn } from "src/api/fresh";
import { ErrorTracker, Storage, StorageKeys } from "src/core";
import { type PermissionStatus, permissions } from "src/platform/permissions";
import { isFinal } from "./checks";
import { OpenAppSettings } from "./settings";

/** Nobody is asked again after an answer, nor where there are no notifications, as in a page on an iPhone. */
export async function shouldOfferNotifications(): Promise<boolean> {
  const status = await permissions.checkNotifications();
  const isOpen = status !== "granted" && status !== "unavailable";
  return isOpen && !(await Storage.getData<boolean>(StorageKeys.NOTIFICATIONS_ANSWERED));
}

export const rememberNotificationsAnswer = () => Storage.storeData(StorageKeys.NOTIFICATIONS_ANSWERED, true);

/** Asks for notifications. Where the system no longer shows the question, the settings open instead. */
export async function checkAndRequestNotificationsPermission(): Promise<boolean> {
  const status = await permissions.checkNotifications();
  const isAnswered = status === "granted" || isFinal(status);
  const answer = isAnswered ? status : await permissions.requestNotifications(["alert", "sound", "badge"]);
  if (status === "blocked" && answer === "blocked") {
    await OpenAppSettings.open();
  }
  return answer === "granted";
}

/** Nothing until the device has answered. */
export function useNotificationsStatus(): PermissionStatus | undefined {
  const [status, setStatus] = useState<PermissionStatus>();
  const check = () => {
    permissions.checkNotifications().then(setStatus, ErrorTracker.captureException);
  };
  useEffect(check, []);
  useReturn(check);
  return status;
}
