import type { WithTabLock } from "./types.ts";

/** A phone runs the app once. */
export const canHaveOtherTabs = false;

export const withTabLock: WithTabLock = (_name, work) => work();
