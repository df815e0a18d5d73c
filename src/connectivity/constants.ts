export const InternetActions = {
  /** Asks the waiting start-up to look for a connection again. */
  RETRY: "INTERNET/RETRY",
} as const;

export const InternetTransitionEvent = {
  INITIAL_TO_OFFLINE: 0,
  INITIAL_TO_ONLINE: 1,
  OFFLINE_TO_ONLINE: 2,
  ONLINE_TO_OFFLINE: 3,
  /** Another connection, or the same one after a moment that nobody was told of. */
  RENEWED: 4,
} as const;
export type InternetTransitionEvent = (typeof InternetTransitionEvent)[keyof typeof InternetTransitionEvent];

/** Whether what was lost before may succeed now. */
export const bringsConnection = (transition: InternetTransitionEvent): boolean =>
  transition === InternetTransitionEvent.OFFLINE_TO_ONLINE || transition === InternetTransitionEvent.RENEWED;
