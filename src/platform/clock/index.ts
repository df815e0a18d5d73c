import { httpFetch } from "../http";
import { createClock } from "./createClock.ts";
import type { NetworkClock } from "./types.ts";

export type * from "./types.ts";

const networkClock = createClock(httpFetch);

export const clock: NetworkClock = {
  now: networkClock.now,
  syncTime: (siteURL) => networkClock.syncTime(globalThis.location?.origin ?? siteURL),
};
