import type { Interactions } from "./types.ts";

export type * from "./types.ts";

const LONGEST_INTERACTION = 2_000;

const running = new Set<object>();
const waiting = new Set<{ run: () => void }>();

/** A browser draws no frames for a page that is out of sight. */
const isDrawn = () =>
  typeof requestAnimationFrame !== "undefined" &&
  !(globalThis as { document?: { hidden: boolean } }).document?.hidden;

const nextTurn = (run: () => void) =>
  isDrawn() ? requestAnimationFrame(() => setTimeout(run)) : setTimeout(run);

function runWaiting(): void {
  if (running.size > 0) {
    return;
  }
  const tasks = [...waiting];
  waiting.clear();
  for (const task of tasks) {
    task.run();
  }
}

export const interactions: Interactions = {
  runAfter(run) {
    const task = { run };
    waiting.add(task);
    nextTurn(runWaiting);
    return () => {
      waiting.delete(task);
    };
  },
  settled: () => new Promise((resolve) => void interactions.runAfter(resolve)),
  begin(longest = LONGEST_INTERACTION) {
    const interaction = {};
    const end = () => {
      clearTimeout(limit);
      if (running.delete(interaction)) {
        nextTurn(runWaiting);
      }
    };
    const limit = setTimeout(end, longest);
    running.add(interaction);
    return end;
  },
};
