/** What sagas find in their context, besides one client for each API. */
export const SagaContextKeys = {
  SETTINGS: "settings",
  SESSION_ID: "sessionID",
  CAPTCHA_SERVICE: "captchaService",
  STORE: "store",
} as const;
export type SagaContextKeys = (typeof SagaContextKeys)[keyof typeof SagaContextKeys];

/** Operations on display ads in the saga context. */
export const DFPSagaActions = {
  FlushCache: "flushBanners",
} as const;
export type DFPSagaActions = (typeof DFPSagaActions)[keyof typeof DFPSagaActions];

export const AppStates = {
  BACKGROUND: "background",
  ACTIVE: "active",
  INACTIVE: "inactive",
  UNKNOWN: "unknown",
} as const;
export type AppStates = (typeof AppStates)[keyof typeof AppStates];

/** Challenges that a service demands in its "www-authenticate" header. */
export const TolvikAuthScheme = {
  JS_CHALLENGE: "tk-challenge",
  CAPTCHA: "tk-captcha",
  LOGIN: "tk-login",
} as const;
export type TolvikAuthScheme = (typeof TolvikAuthScheme)[keyof typeof TolvikAuthScheme];

export const InfoMessageVariant = {
  INFO: "INFO",
  WARNING: "WARNING",
  DANGER: "DANGER",
} as const;
export type InfoMessageVariant = (typeof InfoMessageVariant)[keyof typeof InfoMessageVariant];
