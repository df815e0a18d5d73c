import * as Application from "expo-application";
import Constants from "expo-constants";
import { randomUUID } from "expo-crypto";
import * as Device from "expo-device";
import { getLocales } from "expo-localization";
import * as Vault from "expo-secure-store";
import { Platform } from "react-native";
import type { OperatingSystem, System } from "./types.ts";

export type * from "./types.ts";

const DEVICE_ID_KEY = "device.id";

function readDeviceId(): string {
  const stored = Vault.getItem(DEVICE_ID_KEY);
  if (stored) {
    return stored;
  }
  const created = randomUUID();
  Vault.setItem(DEVICE_ID_KEY, created);
  return created;
}

const os: OperatingSystem = Platform.OS === "ios" ? "ios" : "android";
const locales = getLocales();

export const system: System = {
  os,
  isAndroid: os === "android",
  isIOS: os === "ios",
  osVersion: Platform.Version,
  // Builds for phones without Google's services name the other provider in the settings of the build.
  services: Constants.expoConfig?.extra?.services === "hms" ? "hms" : "gms",
  appVersion: Application.nativeApplicationVersion ?? "",
  buildNumber: Application.nativeBuildVersion ?? "",
  bundleId: Application.applicationId ?? "",
  brand: Device.brand ?? "",
  model: Device.modelName ?? "",
  deviceId: readDeviceId(),
  totalMemory: Device.totalMemory ?? Number.POSITIVE_INFINITY,
  locales: locales.map((locale) => locale.languageTag),
  decimalSeparator: locales[0]?.decimalSeparator ?? ".",
  groupingSeparator: locales[0]?.digitGroupingSeparator ?? ",",
};
