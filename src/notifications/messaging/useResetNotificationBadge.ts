import { useEffect } from "react";
import { ErrorTracker, useOnAppVisible } from "src/core";
import { appBadge } from "src/platform/appBadge";

async function clearBadge(): Promise<void> {
  try {
    if ((await appBadge.get()) > 0) {
      await appBadge.set(0);
    }
  } catch (error) {
    ErrorTracker.captureException(error);
  }
}

const clear = () => void clearBadge();

/** Whoever opens the app has seen what the number on its icon counted. */
export function useResetNotificationBadge(): void {
  useEffect(clear, []);
  useOnAppVisible(clear);
}
