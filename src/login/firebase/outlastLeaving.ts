import { isLostConnection } from "src/core";
import { appLifecycle } from "src/platform/appLifecycle";

/** A phone that has just come back may lose the first requests, too. */
const TRIES_AFTER_RETURN = 3;
const PAUSE = 1000;

const isAway = () => appLifecycle.currentState() === "background";

const pauseInFront = () =>
  new Promise<void>((resolve) => {
    const goOn = () => {
      if (!isAway()) {
        stopListening();
        setTimeout(resolve, PAUSE);
      }
    };
    const stopListening = appLifecycle.onStateChange(goOn);
    goOn();
  });

/** Phones cut what is on its way when the app is left. Such work is done again when somebody comes back. */
export async function outlastLeaving<Result>(work: () => Promise<Result>): Promise<Result> {
  let triesLeft = isAway() ? TRIES_AFTER_RETURN : 0;
  const stopListening = appLifecycle.onStateChange(() => {
    triesLeft = isAway() ? TRIES_AFTER_RETURN : triesLeft;
  });
  try {
    while (true) {
      try {
        return await work();
      } catch (error) {
        const wasCut = isLostConnection(error) || (error as Error).name === "AbortError";
        if (!wasCut || triesLeft === 0) {
          throw error;
        }
      }
      triesLeft -= 1;
      await pauseInFront();
    }
  } finally {
    stopListening();
  }
}
