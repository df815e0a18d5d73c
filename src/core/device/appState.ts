import { useCallback, useEffect, useState } from "react";
import { type AppStateValue, appLifecycle } from "src/platform/appLifecycle";
import { connectivity } from "src/platform/connectivity";
import { AppStates } from "../constants";

export function useOnAppStateChange(handler: (state: AppStateValue) => void): void {
  useEffect(() => appLifecycle.onStateChange(handler), [handler]);
}

export function useOnAppVisible(handler: () => void): void {
  useOnAppStateChange(
    useCallback(
      (state: AppStateValue) => {
        if (state === AppStates.ACTIVE) {
          handler();
        }
      },
      [handler],
    ),
  );
}

/** Null until the first answer; screens treat that as offline. */
export function useHasInternet(): boolean | null {
  const [isReachable, setIsReachable] = useState<boolean | null>(null);
  useEffect(() => {
    let isCurrent = true;
    const stopFollowing = connectivity.onChange((state) => {
      isCurrent = false;
      setIsReachable(state.isInternetReachable);
    });
    void connectivity.fetch().then((state) => {
      // A change that came in the meantime is newer than this answer.
      if (isCurrent) {
        setIsReachable(state.isInternetReachable);
      }
    });
    return () => {
      isCurrent = false;
      stopFollowing();
    };
  }, []);
  return isReachable;
}
