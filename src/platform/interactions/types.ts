export interface Interactions {
  /** Runs the task once no interaction or animation is under way. Answers a function that calls it off. */
  runAfter(task: () => void): () => void;
  /** Marks an interaction or animation as under way until the answered function is called. */
  begin(): () => void;
}
