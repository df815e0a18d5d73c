import type { UserPresence } from "./types.ts";

/** A page has no prompt of the system's that proves who is there, and one that it draws itself proves nothing. */
export const confirmPresence: ((presence: UserPresence) => Promise<void>) | null = null;
