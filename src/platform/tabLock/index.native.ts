import type { WithTabLock } from "./types.ts";

/** A phone runs the app once. */
export const withTabLock: WithTabLock = (_name, work) => work();
