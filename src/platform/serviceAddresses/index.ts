import { IS_SANDBOX_BUILD } from "../release";
import type { ServiceAddresses } from "./types.ts";

export type * from "./types.ts";

const settings: Readonly<Record<string, string | undefined>> = import.meta.env ?? {};

/** The sandbox answers for every service; null in a release, and where there is no page. */
export const sandboxOrigin: string | null =
  IS_SANDBOX_BUILD && typeof location !== "undefined"
    ? (settings.EXPO_PUBLIC_ORIGIN ?? location.origin)
    : null;

export const serviceAddresses: ServiceAddresses = {
  analytics: settings.EXPO_PUBLIC_ANALYTICS_URL || sandboxOrigin,
  displayAds: settings.EXPO_PUBLIC_DISPLAY_ADS_URL || sandboxOrigin,
  push: settings.EXPO_PUBLIC_PUSH_URL || sandboxOrigin,
  cloudFunctions:
    settings.EXPO_PUBLIC_CLOUD_FUNCTIONS_URL || (sandboxOrigin && `${sandboxOrigin}/functions/{region}`),
};
