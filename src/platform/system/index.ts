import app from "../../../app.json";
import { keepText } from "../browser/keepText.ts";
import { IS_SANDBOX_BUILD } from "../release";
import { separatorsOf } from "./separators.ts";
import type { OperatingSystem, ServicesProvider, System } from "./types.ts";

export type * from "./types.ts";

const DEVICE_ID_KEY = "device/id";
const GIGABYTE = 2 ** 30;

const phones = {
  android: {
    osVersion: 34,
    brand: "google",
    model: "Pixel 8",
    modelId: "shiba",
    buildNumber: app.expo.version,
    bundleId: app.expo.android.package,
  },
  ios: {
    osVersion: "17.5",
    brand: "Apple",
    model: "iPhone 15",
    modelId: "iPhone15,4",
    buildNumber: app.expo.version,
    bundleId: app.expo.ios.bundleIdentifier,
  },
} as const;

function readDeviceId(): string {
  if (typeof localStorage === "undefined") {
    return "device";
  }
  const stored = localStorage.getItem(DEVICE_ID_KEY);
  if (stored) {
    return stored;
  }
  const created = Array.from(crypto.getRandomValues(new Uint8Array(8)), (byte) =>
    byte.toString(16).padStart(2, "0"),
  ).join("");
  keepText(DEVICE_ID_KEY, created);
  return created;
}

/** Some browsers name the computer's setting as it is, such as "C", or nothing at all. */
function isLocale(name: string): boolean {
  try {
    return Intl.getCanonicalLocales(name).length > 0;
  } catch {
    return false;
  }
}

function readSystem(): System {
  const canSwitch = IS_SANDBOX_BUILD && typeof location !== "undefined";
  const address = new URLSearchParams(canSwitch ? location.search : "");
  const os: OperatingSystem = address.get("platform") === "ios" ? "ios" : "android";
  const services: ServicesProvider = address.get("services") === "hms" ? "hms" : "gms";
  const browser: { languages?: readonly string[]; deviceMemory?: number } =
    typeof navigator === "undefined" ? {} : navigator;
  const known = browser.languages?.filter(isLocale) ?? [];
  const locales = known.length > 0 ? known : ["en"];
  // The browser's first number format takes long to set up, and the start needs none.
  let separators: ReturnType<typeof separatorsOf> | undefined;
  const readSeparators = () => {
    separators ??= separatorsOf(locales[0] ?? "en");
    return separators;
  };
  return {
    os,
    isAndroid: os === "android",
    isIOS: os === "ios",
    services,
    appVersion: app.expo.version,
    ...phones[os],
    osVersion: address.get("osVersion") ?? phones[os].osVersion,
    deviceId: readDeviceId(),
    totalMemory: (browser.deviceMemory ?? 4) * GIGABYTE,
    locales,
    get decimalSeparator() {
      return readSeparators().decimalSeparator;
    },
    get groupingSeparator() {
      return readSeparators().groupingSeparator;
    },
  };
}

/**
 * The browser passes for an Android phone. Before a release, `?platform=ios`, `?osVersion=20` and `?services=hms` in the page's
 * address change that.
 */
export const system: System = readSystem();
