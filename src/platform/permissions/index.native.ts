import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from "expo-audio";
import { Camera } from "expo-camera";
import * as Location from "expo-location";
import * as Notifications from "expo-notifications";
import * as Tracking from "expo-tracking-transparency";
import { Linking } from "react-native";
import type { Permission, PermissionStatus, Permissions } from "./types.ts";

export type * from "./types.ts";

interface Answer {
  granted: boolean;
  canAskAgain: boolean;
  accessPrivileges?: "all" | "limited" | "none";
}

interface Source {
  read(): Promise<Answer>;
  ask(): Promise<Answer>;
}

const grant = async (): Promise<Answer> => ({ granted: true, canAskAgain: true });

/** The systems' pickers give access to what is picked by themselves. */
const picked: Source = { read: grant, ask: grant };

const sources: Record<Permission, Source> = {
  camera: { read: Camera.getCameraPermissionsAsync, ask: Camera.requestCameraPermissionsAsync },
  microphone: { read: getRecordingPermissionsAsync, ask: requestRecordingPermissionsAsync },
  photos: picked,
  files: picked,
  location: { read: Location.getForegroundPermissionsAsync, ask: Location.requestForegroundPermissionsAsync },
  appTracking: { read: Tracking.getTrackingPermissionsAsync, ask: Tracking.requestTrackingPermissionsAsync },
};

function toStatus({ granted, canAskAgain, accessPrivileges }: Answer): PermissionStatus {
  if (granted) {
    return accessPrivileges === "limited" ? "limited" : "granted";
  }
  return canAskAgain ? "denied" : "blocked";
}

const check = async (permission: Permission) => toStatus(await sources[permission].read());

export const permissions: Permissions = {
  check,
  async checkMultiple<P extends Permission>(asked: readonly P[]) {
    const answers = await Promise.all(asked.map(async (permission) => [permission, await check(permission)]));
    return Object.fromEntries(answers);
  },
  request: async (permission) => toStatus(await sources[permission].ask()),
  checkNotifications: async () => toStatus(await Notifications.getPermissionsAsync()),
  async requestNotifications(options) {
    const wanted = {
      allowAlert: options.includes("alert"),
      allowSound: options.includes("sound"),
      allowBadge: options.includes("badge"),
    };
    return toStatus(await Notifications.requestPermissionsAsync({ ios: wanted }));
  },
  openSettings: () => Linking.openSettings(),
};
