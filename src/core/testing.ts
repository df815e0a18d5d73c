import { vi } from "vitest";

/** Waits until the check no longer throws. Vitest's own wait gives up after a second, which a busy machine outlasts. */
export const eventually = <Result>(check: () => Result | Promise<Result>) =>
  vi.waitFor(check, { timeout: 15_000, interval: 5 });
