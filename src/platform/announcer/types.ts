export interface Announcer {
  /** Has a screen reader say what is news, but has no focus. */
  announce(text: string): void;
}
