export const InternetActions = {
  /** Asks the waiting start-up to look for a connection again. */
  RETRY: "INTERNET/RETRY",
} as const;

export const InternetTransitionEvent = {
  INITIAL_TO_OFFLINE: 0,
  INITIAL_TO_ONLINE: 1,
  OFFLINE_TO_ONLINE: 2,
  ONLINE_TO_OFFLINE: 3,
} as const;
export type InternetTransitionEvent = (typeof InternetTransitionEvent)[keyof typeof InternetTransitionEvent];
