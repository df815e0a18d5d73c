import { DEFAULT_ORIGIN, IS_SANDBOX_BUILD } from "../release";
import type { ServiceAddresses } from "./types.ts";

export type * from "./types.ts";

export const sandboxOrigin: string | null = IS_SANDBOX_BUILD
  ? (process.env.EXPO_PUBLIC_ORIGIN ?? DEFAULT_ORIGIN)
  : null;

const site = process.env.EXPO_PUBLIC_CANONICAL_URL;

/** The site whose links open the app. A sandbox has none. */
export const linkedSite: string | null = site?.startsWith("https://") ? site : null;

export const serviceAddresses: ServiceAddresses = {
  analytics: process.env.EXPO_PUBLIC_ANALYTICS_URL || sandboxOrigin,
  displayAds: process.env.EXPO_PUBLIC_DISPLAY_ADS_URL || sandboxOrigin,
  push: process.env.EXPO_PUBLIC_PUSH_URL || sandboxOrigin,
  cloudFunctions:
    process.env.EXPO_PUBLIC_CLOUD_FUNCTIONS_URL || (sandboxOrigin && `${sandboxOrigin}/functions/{region}`),
};
