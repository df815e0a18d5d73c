const begun = new Map<string, Promise<unknown>>();

/** Begins what takes a while before anybody is there to use it, unless that has begun already. */
export function beginAhead<Result>(name: string, run: () => Promise<Result>): Promise<Result> {
  const result = (begun.get(name) as Promise<Result> | undefined) ?? run();
  // Whoever takes it tries once more.
  result.catch(() => {});
  begun.set(name, result);
  return result;
}

/** To be called when its result holds no longer. */
export const forgetAhead = (name: string): boolean => begun.delete(name);

/** What was begun ahead serves once, and only if it went well. */
export function takeOrRun<Result>(name: string, run: () => Promise<Result>): Promise<Result> {
  const result = begun.get(name) as Promise<Result> | undefined;
  begun.delete(name);
  return result?.catch(run) ?? run();
}
