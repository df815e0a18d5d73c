import { interactions } from "src/platform/interactions";

const running = new Set<() => void>();

/** Holds back what waits for the screen to come to rest. Answers a function that calls the transition off. */
export function beginTransition(): () => void {
  const end = interactions.begin();
  running.add(end);
  return () => {
    running.delete(end);
    end();
  };
}

export function endTransitions(): void {
  running.forEach((end) => void end());
  running.clear();
}
