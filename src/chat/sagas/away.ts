import { AppStates, hasPassed, now } from "src/core";
import { appLifecycle } from "src/platform/appLifecycle";

/** Milliseconds. A look at the camera or at another app is worth no new connection. */
const SHORT_WAY_OUT = 30_000;

let leftAt: number | null = null;
appLifecycle.onStateChange((state) => {
  leftAt = state === AppStates.BACKGROUND ? (leftAt ?? now()) : null;
});

/** Whether the app has been in the background for so long that pushes will tell of messages. */
export const isAway = (): boolean => leftAt !== null && hasPassed(SHORT_WAY_OUT, leftAt);
