import { environment, origin } from "./environment";
import { SANDBOX_SETTINGS } from "./sandboxSettings";

/** The settings of a build. The environment overrides any of them: EXPO_PUBLIC_HITS_PER_PAGE=30. All are texts. */
const DEFAULTS = {
  ...SANDBOX_SETTINGS,
  ENVIRONMENT_NAME: "production",
  /** "true" in builds for automated end-to-end runs. */
  IS_E2E: "false",
  ENABLE_ANALYTICS_DEBUG: "false",
  COUNTRY_CODE: "lb",
  /** Comma-separated, the first is the default currency. */
  AVAILABLE_CURRENCIES: "USD,LBP",
  AVAILABLE_LANGUAGES: "en,ar",
  HITS_PER_PAGE: "23",
  KORDA_API_TIMEOUT: "30000",
  TOLVIK_API_TIMEOUT: "30000",
  ADS_INDEX: "kivo-lb-production-ads",
  LOCATIONS_INDEX: "kivo-lb-production-locations",
  FREQUENT_SEARCH_QUERIES_INDEX: "kivo-lb-production-frequent-search-queries",
  KEYCLOAK_REALM: "kivo-lb",
  KEYCLOAK_CLIENT_ID: "frontend",
  KEYCLOAK_TIMEOUT: "30000",
  NEXIL_TENANT: "ridezuzad",
  NEXIL_TOKEN_EXPIRES_SOON_INTERVAL: "120000",
} as const;

export type SettingName = keyof typeof DEFAULTS;

const [scheme = "", host = ""] = origin.split("//");

export function readSetting(name: SettingName): string {
  return (environment[name] ?? DEFAULTS[name])
    .replaceAll("{origin}", origin)
    .replaceAll("{scheme}//", `${scheme}//`)
    .replaceAll("{host}", host);
}

export const readNumber = (name: SettingName): number => Number.parseInt(readSetting(name), 10);

export const readList = (name: SettingName): string[] =>
  readSetting(name)
    .split(",")
    .map((item) => item.trim());
