import { type ServicesProvider as ServicesProviderValue, system } from "src/platform/system";
import { Language } from "../i18n/languages";
import { type Clock, clock } from "./clock";
import { readList, readNumber, readSetting } from "./settings";

export const ServicesProvider = { HMS: "hms", GMS: "gms" } as const satisfies Record<
  string,
  ServicesProviderValue
>;
export type ServicesProvider = ServicesProviderValue;

export const ENVIRONMENT = Object.freeze({
  name: readSetting("ENVIRONMENT_NAME"),
  version: system.appVersion,
  bundleID: system.bundleId,
  appStoreID: readSetting("APP_STORE_ID"),
  isE2E: readSetting("IS_E2E") === "true",
  servicesProvider: system.services,
  enableAnalyticsDebug: readSetting("ENABLE_ANALYTICS_DEBUG") === "true",
  /** Tried in turn when the backend's own address is out of reach. */
  fallbackURLs: JSON.parse(readSetting("KORDA_API_FALLBACK_URLS")) as readonly string[],
});

/** The hosts, besides the site's own, whose links open inside the app. */
export const LINK_HOSTS = Object.freeze({
  kivo: readSetting("KIVO_HOST"),
  further: readList("FURTHER_LINK_HOSTS").filter(Boolean),
});

export const SENTRY = Object.freeze({ dsn: readSetting("SENTRY_DSN") });

export const MOENGAGE = Object.freeze({ id: readSetting("MOENGAGE_ID") });

export const FACEBOOK_CONFIG = {
  appID: readSetting("FACEBOOK_APP_ID"),
  authorizationURL: readSetting("FACEBOOK_AUTHORIZATION_URL"),
  tokenURL: readSetting("FACEBOOK_TOKEN_URL"),
};

export const HUAWEI_ACCOUNT = Object.freeze({
  appID: readSetting("HUAWEI_APP_ID"),
  authorizationURL: readSetting("HUAWEI_AUTHORIZATION_URL"),
});

export const FIREBASE = Object.freeze({
  authURL: readSetting("FIREBASE_AUTH_URL"),
  tokenURL: readSetting("FIREBASE_TOKEN_URL"),
  apiKey: readSetting("FIREBASE_API_KEY"),
  storageURL: readSetting("FIREBASE_STORAGE_URL"),
  storageBucket: readSetting("FIREBASE_STORAGE_BUCKET"),
});

export const TIME_ZONE = "Asia/Beirut";

function computeMarketURL(): string {
  return system.isIOS
    ? `itms-apps://itunes.apple.com/app/id${ENVIRONMENT.appStoreID}?mt=8`
    : `https://play.google.com/store/apps/details?id=${ENVIRONMENT.bundleID}`;
}

/** The first of the device's languages that the edition offers. */
export function computeDefaultLanguage(locales: readonly string[], availableLanguages: readonly string[]) {
  const languages = locales.map((locale) => locale.split(/[-_]/)[0]?.toLowerCase() ?? "");
  return languages.find((language) => availableLanguages.includes(language)) ?? Language.ENGLISH;
}

const availableLanguages = readList("AVAILABLE_LANGUAGES");
const availableCurrencies = readList("AVAILABLE_CURRENCIES");

/*
 * The records below are shared and read at each use: start-up lays the remote settings over them
 * and may switch the backend's address.
 */

export const BRANDING = {
  marketURL: computeMarketURL(),
  canonicalUrl: readSetting("CANONICAL_URL"),
  /** Levels of the location hierarchy: state, city, neighbourhood. */
  cityLevel: 2,
  hitsPerPage: readNumber("HITS_PER_PAGE"),
  maxImagesPerListing: 20,
  lowEndDeviceMemoryLimitInBytes: 1_024_000_000,
  countryCode: readSetting("COUNTRY_CODE").toUpperCase(),
  updateBannerDaysInterval: 3,
  popularLocationsLevel: 1,
  defaultLocationExternalID: "0-1",
  availableLanguages,
  defaultLanguage: computeDefaultLanguage(system.locales, availableLanguages),
  /** The language of the backend's main fields and of the merged ads index. */
  primaryLanguage: Language.ENGLISH as string,
  availableCurrencies,
  currency: availableCurrencies[0] ?? "USD",
  /** One ads index serves all languages through second-language fields. */
  enableMergedIndex: true,
  cookieDomain: readSetting("COOKIE_DOMAIN"),
};

export const KORDA_API = {
  url: readSetting("KORDA_API_URL"),
  basicAuthorization: readSetting("KORDA_API_BASIC_AUTHORIZATION"),
  timeout: readNumber("KORDA_API_TIMEOUT"),
  thumbnailsURL: readSetting("THUMBNAILS_URL"),
};

export const TOLVIK_API = {
  url: readSetting("TOLVIK_API_URL"),
  timeout: readNumber("TOLVIK_API_TIMEOUT"),
};

export const PLAUDO_API = { url: readSetting("PLAUDO_API_URL") };

export const SEARCH_INSTANCE = {
  elasticSearchURL: readSetting("ELASTIC_SEARCH_URL"),
  elasticSearchCredentials: readSetting("ELASTIC_SEARCH_CREDENTIALS"),
  adsIndex: readSetting("ADS_INDEX"),
  locationsIndex: readSetting("LOCATIONS_INDEX"),
  frequentSearchQueries: readSetting("FREQUENT_SEARCH_QUERIES_INDEX"),
};

export interface KeycloakConfig {
  realm: string;
  url: string;
  clientID: string;
  timeout: number;
  defaultRequestCredentials: RequestCredentials;
  defaultRequestHeaders: Record<string, string>;
  clock: Clock;
  iso639S1LanguageCode?: string;
}

export const Keycloak: KeycloakConfig = {
  realm: readSetting("KEYCLOAK_REALM"),
  url: readSetting("KEYCLOAK_URL"),
  clientID: readSetting("KEYCLOAK_CLIENT_ID"),
  timeout: readNumber("KEYCLOAK_TIMEOUT"),
  defaultRequestCredentials: "include",
  defaultRequestHeaders: { "X-App-Version": system.appVersion },
  clock: clock(),
};

export const LIVE_SCORES = { url: readSetting("LIVE_SCORES_URL") };

interface NexilConfig {
  rootStoreKey: string;
  realtimeServerURL: string;
  httpServerURL: string;
  tenant: string;
  /** Milliseconds before expiry from which the chat's token counts as expiring soon. */
  tokenExpiresSoonInterval: number;
  tokenExpiredInterval?: number;
}

export const NexilConfigs: NexilConfig = {
  rootStoreKey: "nexil",
  realtimeServerURL: readSetting("NEXIL_URL"),
  httpServerURL: `${readSetting("NEXIL_URL")}/api`,
  tenant: readSetting("NEXIL_TENANT"),
  tokenExpiresSoonInterval: readNumber("NEXIL_TOKEN_EXPIRES_SOON_INTERVAL"),
};

export const CAPTCHA = Object.freeze({
  scriptURL: readSetting("CAPTCHA_SCRIPT_URL"),
  hostSuffix: readSetting("CAPTCHA_HOST_SUFFIX"),
});

export const VIDEO = Object.freeze({ playerScriptURL: readSetting("VIDEO_PLAYER_SCRIPT_URL") });

export const MAPS = Object.freeze({
  tilesURL: readSetting("MAP_TILES_URL"),
  placesURL: readSetting("MAP_PLACES_URL"),
});

export const GoogleSignIn = Object.freeze({
  scopes: ["openid", "profile", "email"],
  webClientId: readSetting("GOOGLE_WEB_CLIENT_ID"),
  offlineAccess: true,
  forceCodeForRefreshToken: false,
  iosClientId: readSetting("GOOGLE_IOS_CLIENT_ID"),
  authorizationURL: readSetting("GOOGLE_AUTHORIZATION_URL"),
  tokenURL: readSetting("GOOGLE_TOKEN_URL"),
  userInfoURL: readSetting("GOOGLE_USER_INFO_URL"),
  revocationURL: readSetting("GOOGLE_REVOCATION_URL"),
});

export const DFP = Object.freeze({
  networkCode: readSetting("DFP_NETWORK_CODE"),
  siteName: "kivo-lb",
  /** List position of the first display-ad row, and the distance to the next one. */
  firstSlotIndex: 2,
  slotsStep: 8,
  renderAheadOffset: 1000,
  interscrollerIndex: 14,
  interscrollerCustomFormatID: readSetting("DFP_INTERSCROLLER_FORMAT_ID"),
  // biome-ignore format: a table of bounds reads best in rows
  priceBuckets: [
    0, 50, 100, 150, 200, 300, 400, 500, 1000, 2000, 5000,
    10_000, 20_000, 30_000, 40_000, 50_000, 60_000, 70_000, 80_000, 90_000,
    100_000, 200_000, 300_000, 400_000, 500_000, 600_000, 700_000, 800_000, 900_000,
    1_000_000, 1_500_000, 2_000_000, 2_500_000, 3_000_000, 3_500_000, 4_000_000, 4_500_000,
    5_000_000, 6_000_000, 7_000_000, 8_000_000, 9_000_000,
    10_000_000, 15_000_000, 20_000_000, 30_000_000, 40_000_000, 50_000_000,
    100_000_000, 1_000_000_000, 2_000_000_000,
  ] as readonly number[],
  // biome-ignore format: a table of bounds reads best in rows
  genericBuckets: [
    0, 50, 100, 200, 300, 500, 1000, 1500, 2000, 3000, 5000, 10_000, 20_000, 50_000, 100_000, 200_000, 500_000,
    1_000_000, 10_000_000, 100_000_000, 1_000_000_000, 2_000_000_000,
  ] as readonly number[],
});
