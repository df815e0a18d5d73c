import { type Resource, useStore } from "src/core";
import { selectAgedRefresh } from "../resource";
import type { ResourceParams } from "../resource/types";
import { useReturn } from "./useReturn";

/**
 * Keeps a record that the screen shows as the marketplace holds it: asks again, behind what is shown, when the screen,
 * the app or the connection comes back and the record has aged. Where other screens put records of their own into the
 * same slice, `params` name this screen's.
 */
export function useFresh<Key extends Resource>(key: Key, params?: ResourceParams<Key>): void {
  const store = useStore();
  useReturn(() => {
    const request = selectAgedRefresh(store.getState(), key, params);
    if (request) {
      store.dispatch(request);
    }
  });
}
