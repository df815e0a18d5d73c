import { record } from "../browser/simulation.ts";
import type { AppBadge } from "./types.ts";

export type * from "./types.ts";

const KEY = "device/badge";

/** Browsers show the number on the icon of an installed page, but never tell it again. */
export const appBadge: AppBadge = {
  async get() {
    return Number(localStorage.getItem(KEY) ?? 0);
  },
  async set(count) {
    localStorage.setItem(KEY, String(count));
    record("badge", String(count));
    await navigator.setAppBadge?.(count);
  },
};
