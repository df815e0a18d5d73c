import { httpFetch } from "../http";
import { storage } from "../storage";
import { createClock } from "./createClock.ts";
import type { NetworkClock } from "./types.ts";

export type * from "./types.ts";

const networkClock = createClock(httpFetch, storage);

export const clock: NetworkClock = {
  ...networkClock,
  syncTime: (siteURL) => networkClock.syncTime(globalThis.location?.origin ?? siteURL),
};
