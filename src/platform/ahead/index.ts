const begun = new Map<string, Promise<unknown>>();

/** Begins what takes a while before anybody is there to use it. */
export function beginAhead(name: string, run: () => Promise<unknown>): void {
  const result = run();
  // Whoever takes it tries once more.
  result.catch(() => {});
  begun.set(name, result);
}

/** What was begun ahead serves once, and only if it went well. */
export function takeOrRun<Result>(name: string, run: () => Promise<Result>): Promise<Result> {
  const result = begun.get(name) as Promise<Result> | undefined;
  begun.delete(name);
  return result?.catch(run) ?? run();
}
