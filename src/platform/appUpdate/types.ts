/** "newer": the app's page names other scripts by now, so those of the running build may be gone. */
export type ServedBuild = "same" | "newer" | "unreachable";

export interface AppUpdate {
  /** What the server of the app's page holds. */
  look(): Promise<ServedBuild>;
  /** Starts the app anew with the code that the server holds. */
  restart(note: string): void;
  /** What the last run left for this one, once. */
  takeNote(): string | null;
}
