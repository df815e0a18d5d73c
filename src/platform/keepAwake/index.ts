import type { KeepAwake } from "./types.ts";

export type * from "./types.ts";

export const keepAwake: KeepAwake = {
  hold() {
    const holding = new AbortController();
    const { signal } = holding;
    const lock = async () => {
      const held = await navigator.wakeLock?.request("screen").catch(() => undefined);
      if (signal.aborted) {
        void held?.release();
      } else {
        signal.addEventListener("abort", () => void held?.release());
      }
    };
    void lock();
    // A page that is out of sight loses it.
    const lockAgain = () => document.visibilityState === "visible" && void lock();
    document.addEventListener("visibilitychange", lockAgain, { signal });
    return () => holding.abort();
  },
};
