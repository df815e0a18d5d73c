import type { WithTabLock } from "./types.ts";

/** Pages without a secure origin have no locks; there, the tabs have to do without. */
const locks: LockManager | undefined = globalThis.navigator?.locks;

export const withTabLock: WithTabLock = (name, work) => (locks ? locks.request(name, work) : work());
