/** Runs each step once the one before it has ended, whether well or not; or as many side by side as there are `places`. */
export function createQueue(places = 1): <T>(step: () => Promise<T>) => Promise<T> {
  let free = places;
  const waiting: (() => void)[] = [];
  return async (step) => {
    free -= 1;
    await (free < 0 ? new Promise<void>((resolve) => waiting.push(resolve)) : undefined);
    try {
      return await step();
    } finally {
      free += 1;
      waiting.shift()?.();
    }
  };
}
