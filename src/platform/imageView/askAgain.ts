/** Milliseconds after which a picture that failed is asked for again, as a server may stumble while the line stands. */
const PAUSES = [3000, 15_000, 60_000];

/** Calls a few times, and whenever the device is back online; the answer ends that. */
export function askAgain(ask: () => void, onceOnline: (ask: () => void) => () => void): () => void {
  const timers = PAUSES.map((pause) => setTimeout(ask, pause));
  const stopListening = onceOnline(ask);
  return () => {
    timers.forEach(clearTimeout);
    stopListening();
  };
}
