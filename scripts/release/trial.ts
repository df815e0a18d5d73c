import { isAddress, PHONE_SETTINGS, RELEASE_SETTINGS } from "./settings.ts";

function makeUp(name: string): string {
  if (name.endsWith("URLS")) {
    return '["https://fallback.market.example"]';
  }
  if (/HOSTS?$/.test(name)) {
    return "sister.example";
  }
  return isAddress(name) ? "https://www.market.example" : "made-up";
}

/** Made-up settings, with which a release can be built but not used. */
export const TRIAL_SETTINGS: Readonly<Record<string, string>> = {
  EXPO_PUBLIC_RELEASE: "true",
  ...Object.fromEntries([...RELEASE_SETTINGS, ...PHONE_SETTINGS].map((name) => [name, makeUp(name)])),
};
