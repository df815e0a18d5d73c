export interface StoreReview {
  isAvailable(): Promise<boolean>;
  /** Asks the system to show its own review prompt; whether it does, it does not tell. */
  request(): Promise<void>;
}
