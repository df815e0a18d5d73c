export const ResourceActionStatus = {
  INITIAL: "INITIAL",
  LOADING: "LOADING",
  FAILED: "FAILED",
  SUCCESS: "SUCCESS",
} as const;
export type ResourceActionStatus = (typeof ResourceActionStatus)[keyof typeof ResourceActionStatus];

export const ResourceFetchReason = {
  UNKNOWN: "unknown",
  USER_REFRESH: "USER_REFRESH",
  FULL_FOREGROUND_REFRESH: "FULL_FOREGROUND_REFRESH",
  FOREGROUND_REFRESH: "FOREGROUND_REFRESH",
  BACKGROUND_REFRESH: "BACKGROUND_REFRESH",
  LOAD_NEXT_PAGE: "LOAD_NEXT_PAGE",
  TOLVIK_CHALLENGE_REFRESH: "TOLVIK_CHALLENGE_REFRESH",
} as const;
export type ResourceFetchReason = (typeof ResourceFetchReason)[keyof typeof ResourceFetchReason];
