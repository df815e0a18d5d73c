/** Milliseconds since 1970, corrected by the last synchronisation with the time source. */
export interface NetworkClock {
  now(): number;
  /** The address whose answers carry the right time. In the browser this is the page's own server until set. */
  setSource(url: string): void;
  /** Ends within a few seconds; on failure the previous correction stays. */
  syncTime(): Promise<void>;
}
