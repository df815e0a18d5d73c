import { clock as networkClock } from "src/platform/clock";
import { readSetting } from "./settings";

export interface Clock {
  /** The present moment in whole seconds since 1970, corrected by the last synchronisation. */
  unixEpochNow(): number;
}

/** Milliseconds since 1970 as the servers count them, also on a phone whose clock is wrong. */
export const now = (): number => networkClock.now();

/**
 * Whether so many milliseconds lie between then and now. A time that lies far ahead was noted while the clock was wrong, and
 * holds nothing back.
 */
export const hasPassed = (duration: number, since: number): boolean => Math.abs(now() - since) >= duration;

/** To be told the time of an answer that a server has just made, in seconds since 1970. */
export const learnTime = (seconds: number): void => networkClock.learnTime(seconds * 1000);

const sharedClock: Clock = {
  unixEpochNow: () => Math.floor(now() / 1000),
};

export const clock = (): Clock => sharedClock;

export const syncTime = (): Promise<void> => networkClock.syncTime(readSetting("CANONICAL_URL"));
