/** Milliseconds since 1970, corrected by the last synchronisation with the time source. */
export interface NetworkClock {
  now(): number;
  /** Ends within a few seconds; on failure the previous correction stays. */
  syncTime(): Promise<void>;
}
