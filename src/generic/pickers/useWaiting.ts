import { useCallback, useState } from "react";

type WaitFor = <Result>(work: Promise<Result>) => Promise<Result>;

/** Whether anything is still awaited that was handed to the answered function. */
export function useWaiting(): [isWaiting: boolean, waitFor: WaitFor] {
  const [underWay, setUnderWay] = useState(0);
  const waitFor: WaitFor = useCallback((work) => {
    setUnderWay((count) => count + 1);
    return work.finally(() => setUnderWay((count) => count - 1));
  }, []);
  return [underWay > 0, waitFor];
}
