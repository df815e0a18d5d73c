import { interactions } from "src/platform/interactions";

const running = new Set<() => void>();

/**
 * Holds back what waits for the screen to come to rest, no longer than the given milliseconds. Answers a function that calls
 * the transition off.
 */
export function beginTransition(longest?: number): () => void {
  const end = interactions.begin(longest);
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
