import type { WithTabLock } from "./types.ts";

/** They share the device's storage and cookies, and each may have another person in its memory. */
export const canHaveOtherTabs = true;

/** Pages without a secure origin have no locks; there, the tabs have to do without. */
const locks: LockManager | undefined = globalThis.navigator?.locks;

export const withTabLock: WithTabLock = (name, work) => (locks ? locks.request(name, work) : work());
