import { clock as networkClock } from "src/platform/clock";
import { readSetting } from "./settings";

export interface Clock {
  /** The present moment in whole seconds since 1970, corrected by the last synchronisation. */
  unixEpochNow(): number;
}

const sharedClock: Clock = {
  unixEpochNow: () => Math.floor(networkClock.now() / 1000),
};

export const clock = (): Clock => sharedClock;

export const syncTime = (): Promise<void> => networkClock.syncTime(readSetting("CANONICAL_URL"));
