/** The time that the marketplace's servers tell, also on a device whose own clock is wrong. */
export interface NetworkClock {
  /** Milliseconds since 1970. */
  now(): number;
  /**
   * Takes the time from the site's server, a page from its own, as others hide theirs. Ends within a few seconds; on failure
   * the last correction stays, that of an earlier run included.
   */
  syncTime(siteURL: string): Promise<void>;
  /** Takes the time that a server has just told in passing, in milliseconds, where the device is off by more than a minute. */
  learnTime(serverTime: number): void;
}
