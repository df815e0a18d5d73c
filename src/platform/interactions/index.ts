import type { Interactions } from "./types.ts";

export type * from "./types.ts";

/** An interaction that never ends must not hold back the rest of the app. */
const LONGEST_INTERACTION = 2_000;

const running = new Set<object>();
const waiting = new Set<{ run: () => void }>();

const nextTurn = (run: () => void) =>
  typeof requestAnimationFrame === "undefined"
    ? setTimeout(run)
    : requestAnimationFrame(() => setTimeout(run));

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
  begin() {
    const interaction = {};
    const end = () => {
      clearTimeout(limit);
      if (running.delete(interaction)) {
        nextTurn(runWaiting);
      }
    };
    const limit = setTimeout(end, LONGEST_INTERACTION);
    running.add(interaction);
    return end;
  },
};
