import { appLifecycle } from "../appLifecycle";
import { httpFetch, withTimeoutSignal } from "../http";

const LIMIT = 15_000;

/** Whatever the server says, the line to it stands. */
export async function hasAnswer(url: string): Promise<boolean> {
  try {
    await withTimeoutSignal(LIMIT, (signal) =>
      httpFetch(url, { method: "HEAD", signal, credentials: "omit" }),
    );
    return true;
  } catch {
    return false;
  }
}

const SHORTEST_PAUSE = 5000;
const LONGEST_PAUSE = 60_000;

/** Looks for a line until it is found, after pauses that double, and only while the app is in front. */
export function createLookout(isThere: () => Promise<boolean>, onFound: () => void) {
  let pause = SHORTEST_PAUSE;
  let next: ReturnType<typeof setTimeout> | undefined;
  let running: Promise<void> | undefined;

  function begin(): void {
    if (!running && next === undefined) {
      next = setTimeout(onTime, pause);
      pause = Math.min(2 * pause, LONGEST_PAUSE);
    }
  }

  function stop(): void {
    clearTimeout(next);
    next = undefined;
  }

  function onTime(): void {
    next = undefined;
    if (appLifecycle.currentState() === "background") {
      begin();
    } else {
      void look();
    }
  }

  function look(): Promise<void> {
    stop();
    running ??= isThere().then((isFound) => {
      running = undefined;
      return isFound ? onFound() : begin();
    });
    return running;
  }

  return {
    begin,
    look,
    /** The next one begins with the shortest pause. */
    end() {
      stop();
      pause = SHORTEST_PAUSE;
    },
  };
}
