import "tsx/cjs";
import type { ConfigContext, ExpoConfig } from "expo/config";
import { checkRelease, PHONE_SETTINGS } from "./scripts/release/settings.ts";

/** Adds to app.json what depends on the settings of a build. */

const { env } = process;

/** The site whose links open the app; a sandbox has no such site. */
function readSiteHost(): string | undefined {
  const address = env.EXPO_PUBLIC_CANONICAL_URL?.replace("{origin}", env.EXPO_PUBLIC_ORIGIN ?? "");
  return address?.startsWith("https://") ? new URL(address).hostname : undefined;
}

export default ({ config }: ConfigContext): Partial<ExpoConfig> => {
  checkRelease(PHONE_SETTINGS);
  const isPlainHTTP = env.PLAIN_HTTP === "true";
  const host = readSiteHost();
  const hosts = host ? [...new Set([host, host.replace(/^www\./, "")])] : [];
  const mapsKeys = {
    androidGoogleMapsApiKey: env.GOOGLE_MAPS_KEY_ANDROID,
    iosGoogleMapsApiKey: env.GOOGLE_MAPS_KEY_IOS,
  };
  const hasFirebaseKit = Boolean(env.GOOGLE_SERVICES_IOS);

  return {
    ...config,
    ios: {
      ...config.ios,
      googleServicesFile: env.GOOGLE_SERVICES_IOS,
      associatedDomains: hosts.map((name) => `applinks:${name}`),
      infoPlist: {
        ...config.ios?.infoPlist,
        NSAppTransportSecurity: { NSAllowsArbitraryLoads: isPlainHTTP },
      },
    },
    android: {
      ...config.android,
      googleServicesFile: env.GOOGLE_SERVICES_ANDROID,
      intentFilters: hosts.map((name) => ({
        action: "VIEW",
        autoVerify: true,
        category: ["BROWSABLE", "DEFAULT"],
        data: { scheme: "https", host: name },
      })),
    },
    plugins: [
      ...(config.plugins ?? []),
      ["react-native-maps", mapsKeys],
      [
        "expo-build-properties",
        {
          android: { usesCleartextTraffic: isPlainHTTP },
          ios: hasFirebaseKit ? { useFrameworks: "dynamic" } : {},
        },
      ],
      ...(hasFirebaseKit ? ["@react-native-firebase/app"] : []),
    ],
    extra: {
      services: env.PHONE_SERVICES ?? "gms",
      hasMapsKey: { android: Boolean(env.GOOGLE_MAPS_KEY_ANDROID), ios: Boolean(env.GOOGLE_MAPS_KEY_IOS) },
      hasServicesFile: { android: Boolean(env.GOOGLE_SERVICES_ANDROID), ios: hasFirebaseKit },
    },
  };
};
