import { FORMS, PHONE_FORMS } from "./forms.ts";

/** Made-up settings, with which a release can be built but not used. */
export const TRIAL_SETTINGS: Readonly<Record<string, string>> = {
  EXPO_PUBLIC_RELEASE: "true",
  ...Object.fromEntries(Object.entries(FORMS).map(([name, { sample }]) => [`EXPO_PUBLIC_${name}`, sample])),
  ...Object.fromEntries(Object.entries(PHONE_FORMS).map(([name, { sample }]) => [name, sample])),
  // Bundles are made without reading Google's files, so any will do.
  GOOGLE_SERVICES_ANDROID: "package.json",
  GOOGLE_SERVICES_IOS: "package.json",
};
