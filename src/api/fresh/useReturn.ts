import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffectEvent } from "react";
import { appLifecycle } from "src/platform/appLifecycle";
import { interactions } from "src/platform/interactions";
import { afterReturnOnline } from "../resource";

/** A screen's own loader asks first; what it brought needs no second request. */
const TIME_FOR_LOADERS = 100;

/** Calls back when the screen shows, and whenever it, the app or the connection comes back. */
export function useReturn(onReturn: () => void): void {
  const notify = useEffectEvent(onReturn);
  useFocusEffect(
    useCallback(() => {
      let timer: ReturnType<typeof setTimeout> | undefined;
      const stopWaiting = interactions.runAfter(() => {
        timer = setTimeout(notify, TIME_FOR_LOADERS);
      });
      const stops = [
        stopWaiting,
        () => clearTimeout(timer),
        appLifecycle.onStateChange((state) => state === "active" && notify()),
        afterReturnOnline(notify),
      ];
      return () => {
        for (const stop of stops) {
          stop();
        }
      };
    }, []),
  );
}
