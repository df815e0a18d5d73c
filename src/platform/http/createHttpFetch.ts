import { NetworkFailure, sendNamingFailures } from "./failures.ts";
import type { HttpFetch } from "./types.ts";

export function createHttpFetch(isConnected: () => boolean, defaults?: RequestInit): HttpFetch {
  return async (url, init) => {
    if (!isConnected()) {
      throw new NetworkFailure();
    }
    return sendNamingFailures(url, { credentials: "include", ...defaults, ...init });
  };
}
