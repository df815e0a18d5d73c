import { useEffect, useState } from "react";

/** How long a screen slides in. */
const TRANSITION = 350;
const LONGEST_WAIT = 500;

/** Runs the callback once the screen has come to rest. The result cancels it. */
export function runAfterInteractions(callback: () => void): () => void {
  let cancelIdle: () => void = () => undefined;
  const timer = setTimeout(() => {
    if (typeof requestIdleCallback === "function") {
      const handle = requestIdleCallback(callback, { timeout: LONGEST_WAIT });
      cancelIdle = () => cancelIdleCallback(handle);
    } else {
      callback();
    }
  }, TRANSITION);
  return () => {
    clearTimeout(timer);
    cancelIdle();
  };
}

/** Turns true once the screen has been drawn and has come to rest. */
export function useLazyLoad(): boolean {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => runAfterInteractions(() => setIsReady(true)), []);
  return isReady;
}
