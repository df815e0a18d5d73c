export interface Interactions {
  /** Runs the task once no interaction or animation is under way. Answers a function that calls it off. */
  runAfter(task: () => void): () => void;
  /** Ends once no interaction or animation is under way. */
  settled(): Promise<void>;
  /**
   * Marks an interaction or animation as under way until the answered function is called, or for `longest` milliseconds: one
   * that never ends must not hold back the rest of the app.
   */
  begin(longest?: number): () => void;
}
