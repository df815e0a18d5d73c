import type { AppWindow } from "./types.ts";

export type * from "./types.ts";

/** A page has one window for all its life. It starts at once, also in a tab behind. */
export const appWindow: AppWindow = {
  open(start) {
    start();
    return undefined;
  },
  onResize: () => undefined,
};
