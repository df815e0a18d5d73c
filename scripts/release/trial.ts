import { FORMS } from "./forms.ts";
import { PHONE_SETTINGS } from "./settings.ts";

/** Made-up settings, with which a release can be built but not used. */
export const TRIAL_SETTINGS: Readonly<Record<string, string>> = {
  EXPO_PUBLIC_RELEASE: "true",
  ...Object.fromEntries(Object.entries(FORMS).map(([name, { sample }]) => [`EXPO_PUBLIC_${name}`, sample])),
  ...Object.fromEntries(PHONE_SETTINGS.map((name) => [name, "made-up"])),
};
