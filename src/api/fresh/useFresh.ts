import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffectEvent } from "react";
import { type Resource, useStore } from "src/core";
import { appLifecycle } from "src/platform/appLifecycle";
import { interactions } from "src/platform/interactions";
import { afterReturnOnline, selectAgedRefresh } from "../resource";
import type { ResourceParams } from "../resource/types";

/** A screen's own loader asks first; what it brought needs no second request. */
const TIME_FOR_LOADERS = 100;

/**
 * Keeps a record that the screen shows as the marketplace holds it: asks again, behind what is shown, when the screen,
 * the app or the connection comes back and the record has aged. Where other screens put records of their own into the
 * same slice, `params` name this screen's.
 */
export function useFresh<Key extends Resource>(key: Key, params?: ResourceParams<Key>): void {
  const store = useStore();
  const refresh = useEffectEvent(() => {
    const request = selectAgedRefresh(store.getState(), key, params);
    if (request) {
      store.dispatch(request);
    }
  });
  useFocusEffect(
    useCallback(() => {
      let timer: ReturnType<typeof setTimeout> | undefined;
      const stopWaiting = interactions.runAfter(() => {
        timer = setTimeout(refresh, TIME_FOR_LOADERS);
      });
      const stops = [
        stopWaiting,
        () => clearTimeout(timer),
        appLifecycle.onStateChange((state) => state === "active" && refresh()),
        afterReturnOnline(refresh),
      ];
      return () => {
        for (const stop of stops) {
          stop();
        }
      };
    }, []),
  );
}
