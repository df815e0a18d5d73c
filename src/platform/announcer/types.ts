export interface Announcer {
  /** Has a screen reader say what is news, but has no focus. An outcome is said to its end, though the screen changes. */
  announce(text: string, options?: { isOutcome: boolean }): void;
}
