import { connectivity } from "../connectivity";

/** Milliseconds after which what was lost is asked for again, as a server may stumble while the line stands. */
const PAUSES = [3000, 15_000, 60_000];

/** Calls a few times, and whenever the device is back online; the answer ends that. */
export function askAgain(ask: () => void): () => void {
  const timers = PAUSES.map((pause) => setTimeout(ask, pause));
  let wasReachable: boolean | null = null;
  const stopListening = connectivity.onChange(({ isInternetReachable }) => {
    if (isInternetReachable && wasReachable === false) {
      ask();
    }
    wasReachable = isInternetReachable ?? wasReachable;
  });
  return () => {
    timers.forEach(clearTimeout);
    stopListening();
  };
}
