import type { Username } from "./types";

let deferred: Username | undefined;

/** Keeps what was typed at a login without an account for the sign-up; without an argument forgets it. */
export function deferUsername(username?: Username): void {
  deferred = username;
}

export const getDeferredUsername = (): Username | undefined => deferred;
