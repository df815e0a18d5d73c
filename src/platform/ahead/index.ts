export interface Ahead<Result> {
  begin(): void;
  /** What was begun serves once, and only if it went well. */
  take(): Promise<Result>;
}

/** For what takes a while, and can begin before anybody is there to use it. */
export function createAhead<Result>(run: () => Promise<Result>): Ahead<Result> {
  let begun: Promise<Result> | undefined;
  return {
    begin() {
      begun = run();
      // Whoever takes it tries once more.
      begun.catch(() => {});
    },
    take() {
      const result = begun?.catch(run) ?? run();
      begun = undefined;
      return result;
    },
  };
}
