import type { TolvikAuthScheme } from "../constants";

export const AppErrorName = {
  INPUT: "AppErrorInput",
  AUTH_REQUIRED: "AppErrorAuthRequired",
  ACCESS_DENIED: "AppErrorAccessDenied",
  NOT_FOUND: "AppErrorNotFound",
  CONFLICT: "AppErrorConflict",
  UNPROCESSABLE_ENTITY: "AppUnprocessableEntity",
  PRECONDITIONS_NOT_MET: "PreconditionsNotMet",
  NOT_MODIFIED: "NotModified",
  SERVER: "AppErrorServer",
  SERVER_GATEWAY: "AppErrorServerGateway",
  REQUEST: "AppErrorRequest",
  TIMEOUT: "AppErrorTimeout",
  CONTENT_TYPE: "AppErrorContentType",
  DECODE: "AppErrorDecode",
  NETWORK: "AppErrorNetwork",
  UNKNOWN: "AppErrorUnknown",
  CAPTCHA_COMPONENT_NOT_INITIALIZED: "AppErrorCaptchaComponentMissing",
  CAPTCHA_FAILED: "AppErrorCaptchaFailed",
  FEED_NOT_ENOUGH_HITS: "AppErrorFeedNotEnoughHits",
  /** The platform's own name of a failed network request; compared with, never raised. */
  TYPE_ERROR: "TypeError",
  RESOURCE_TIMEOUT: "AppErrorResourceTimeout",
  RESTORE_TIMEOUT: "AppErrorRestoreTimeout",
} as const;
export type AppErrorName = (typeof AppErrorName)[keyof typeof AppErrorName];

interface AppErrorData {
  name: AppErrorName;
  error?: unknown;
  /** Details for the crash report. */
  extra?: Readonly<Record<string, unknown>>;
}

export class AppError extends Error {
  readonly data: AppErrorData;

  constructor(message: string, data: AppErrorData) {
    super(message);
    this.name = data.name;
    this.data = data;
    if (data.error instanceof Error && data.error.stack) {
      this.stack = data.error.stack;
    }
  }

  originalError(): unknown {
    return this.data.error ?? null;
  }

  extra(): Readonly<Record<string, unknown>> {
    return this.data.extra ?? {};
  }
}

export const LoginErrorCode = {
  UNKNOWN: "UNKNOWN",
  CANCELED: "USER_CANCELED",
  ALREADY_IN_PROGRESS: "ALREADY_IN_PROGRESS",
  NO_SESSION_DATA: "NO_SESSION_DATA",
  NO_ACCESS_TOKEN: "NO_ACCESS_TOKEN",
  PLAY_SERVICES_NOT_AVAILABLE: "PLAY_SERVICES_NOT_AVAILABLE",
  SIGN_IN_REQUIRED: "SIGN_IN_REQUIRED",
  MISSING_PASSWORD: "MISSING_PASSWORD",
  USER_DISABLED: "USER_DISABLED",
} as const;
export type LoginErrorCode = (typeof LoginErrorCode)[keyof typeof LoginErrorCode];

export class LoginAppError extends Error {
  readonly code: LoginErrorCode;

  constructor(code: LoginErrorCode, message = `A login error occurred - ${code}`) {
    super(message);
    this.code = code;
  }
}

/** A service demands a challenge before it answers. */
export class TolvikChallengeError extends Error {
  override readonly name = "TolvikChallengeError";
  readonly authSchemes: readonly TolvikAuthScheme[];

  constructor(authSchemes: readonly TolvikAuthScheme[]) {
    super("");
    this.authSchemes = authSchemes;
  }
}

/** The same of the identity library, which stands above this folder. */
export const LOST_SESSION_CONNECTIONS = ["SessionErrorNetwork", "SessionErrorTimeout"];

const LOST_CONNECTIONS: readonly string[] = [
  ...LOST_SESSION_CONNECTIONS,
  AppErrorName.TIMEOUT,
  AppErrorName.NETWORK,
  AppErrorName.TYPE_ERROR,
];

export const isNotFound = (error: unknown): boolean =>
  error instanceof AppError && error.name === AppErrorName.NOT_FOUND;

/** Nothing tells then whether the request arrived. */
export const isLostConnection = (error: unknown): boolean =>
  error instanceof Error && LOST_CONNECTIONS.includes(error.name);
