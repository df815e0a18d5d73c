import { SANDBOX_SETTINGS } from "../../src/core/config/sandboxSettings.ts";
import { addressOf, DOMAIN, hostOf } from "./names.ts";
import { HOSTS } from "./rules.ts";

function hostFor(name: string, path: string): string {
  const named = Object.entries(HOSTS).find(([, { setting }]) => setting === name)?.[0];
  return addressOf(named ?? hostOf(path));
}

/** What a release may do without. */
const FURTHER_SERVICES = {
  ANALYTICS_URL: "{origin}",
  DISPLAY_ADS_URL: "{origin}",
  PUSH_URL: "{origin}",
  CLOUD_FUNCTIONS_URL: "{origin}/functions/{region}",
};

const settings = Object.entries({ ...SANDBOX_SETTINGS, ...FURTHER_SERVICES }).map(([name, value]) => [
  `EXPO_PUBLIC_${name}`,
  value
    .replaceAll(/\{origin\}([^"]*)/g, (_all, path: string) => hostFor(name, path) + path)
    .replace("{scheme}//", "https://")
    .replace("{host}", new URL(hostFor(name, "/")).host),
]);

/** What a release is told that is to find each service of the sandbox on a host of its own. */
export const HOST_SETTINGS: Readonly<Record<string, string>> = {
  ...Object.fromEntries(settings),
  EXPO_PUBLIC_COOKIE_DOMAIN: `.${DOMAIN}`,
  EXPO_PUBLIC_RELEASE: "true",
};
