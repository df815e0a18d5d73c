/** Milliseconds since 1970, corrected by the last synchronisation with the time source. */
export interface NetworkClock {
  now(): number;
  /**
   * Takes the time from the site's server, a page from its own, as others hide theirs. Ends within a few seconds; on failure
   * the previous correction stays.
   */
  syncTime(siteURL: string): Promise<void>;
}
