/** What the browser app needs of a service's host. docs/deploying.md tells its owner the same. */
export interface HostRules {
  /** The setting that names the host; none for one that the backend names in its answers. */
  setting?: string;
  /** Which of the sandbox's paths stand for the service. */
  paths: RegExp;
  /** None for scripts of others, who have rules of their own. */
  methods?: readonly string[];
  /** Request headers beyond those that a browser may always send. */
  headers?: readonly string[];
  /** Headers of the answers that the app reads. */
  exposes?: readonly string[];
  /** Whether requests carry cookies. */
  takesCookies?: boolean;
}

const BACKEND = {
  methods: ["GET", "POST", "PUT", "PATCH", "DELETE"],
  headers: ["authorization", "cache-control", "content-type", "x-app-version"],
  exposes: ["retry-after", "www-authenticate"],
  takesCookies: true,
};

/** The site, which serves the app and all that has no host of its own. */
export const SITE = "www";

export const HOSTS: Readonly<Record<string, HostRules>> = {
  chat: {
    setting: "NEXIL_URL",
    paths: /^\/(api\/receipts|realtime)/,
    methods: ["GET", "POST"],
    headers: ["authorization", "content-type", "x-id-token"],
    takesCookies: true,
  },
  reports: {
    setting: "SENTRY_DSN",
    paths: /^\/api\/\d+\/envelope/,
    methods: ["POST"],
    headers: ["content-type"],
    exposes: ["retry-after"],
  },
  api: { setting: "KORDA_API_URL", paths: /^\/(api2?\/|linkIdentityProvider)/, ...BACKEND },
  api2: { setting: "KORDA_API_FALLBACK_URLS", paths: /^\/fallback\//, ...BACKEND },
  id: {
    setting: "KEYCLOAK_URL",
    paths: /^\/realms\//,
    ...BACKEND,
    headers: ["authorization", "content-type", "x-app-version", "x-user-pseudo-id"],
  },
  challenge: {
    setting: "TOLVIK_API_URL",
    paths: /^\/\.tolvik\//,
    methods: ["GET", "POST"],
    headers: ["cache-control", "content-type", "x-app-version", "x-tk-co"],
    takesCookies: true,
  },
  metrics: {
    setting: "PLAUDO_API_URL",
    paths: /^\/ingest\//,
    methods: ["POST"],
    // Chromium keeps its own "user-agent"; other browsers let the app name itself.
    headers: ["content-type", "user-agent", "x-app-version"],
    takesCookies: true,
  },
  search: {
    setting: "ELASTIC_SEARCH_URL",
    paths: /^\/search\//,
    methods: ["POST"],
    headers: ["authorization", "content-type"],
  },
  scores: { setting: "LIVE_SCORES_URL", paths: /^\/socket\.io/, methods: ["GET", "POST"] },
  images: {
    setting: "THUMBNAILS_URL",
    paths: /^\/(thumbnails|static|temp\/[^?]*$|pictures|files)/,
    methods: ["GET"],
  },
  uploads: { paths: /^\/temp\//, methods: ["PUT"], headers: ["content-type", "x-amz-acl"] },
  maps: { setting: "MAP_PLACES_URL", paths: /^\/sandbox\/maps\//, methods: ["GET"] },
  storage: {
    setting: "FIREBASE_STORAGE_URL",
    paths: /^\/firebase\/storage\//,
    methods: ["GET", "POST"],
    headers: [
      "authorization",
      "content-type",
      "x-goog-upload-command",
      "x-goog-upload-header-content-length",
      "x-goog-upload-header-content-type",
      "x-goog-upload-offset",
      "x-goog-upload-protocol",
    ],
    exposes: ["x-goog-upload-size-received", "x-goog-upload-status", "x-goog-upload-url"],
  },
  firebase: {
    setting: "FIREBASE_AUTH_URL",
    paths: /^\/firebase\//,
    methods: ["POST"],
    headers: ["content-type"],
  },
  providers: {
    setting: "GOOGLE_TOKEN_URL",
    paths: /^\/sandbox\/providers\//,
    methods: ["GET", "POST"],
    headers: ["authorization", "content-type"],
  },
  analytics: {
    setting: "ANALYTICS_URL",
    paths: /^\/analytics\//,
    methods: ["POST"],
    headers: ["content-type"],
  },
  ads: {
    setting: "DISPLAY_ADS_URL",
    paths: /^\/display-ads\//,
    methods: ["POST"],
    headers: ["content-type"],
  },
  push: { setting: "PUSH_URL", paths: /^\/push\//, methods: ["POST"], headers: ["content-type"] },
  functions: {
    setting: "CLOUD_FUNCTIONS_URL",
    paths: /^\/functions\//,
    methods: ["POST"],
    headers: ["authorization", "content-type", "firebase-instance-id-token"],
  },
  captcha: { setting: "CAPTCHA_SCRIPT_URL", paths: /^\/sandbox\/captcha\// },
  video: { setting: "VIDEO_PLAYER_SCRIPT_URL", paths: /^\/sandbox\/video\// },
};
