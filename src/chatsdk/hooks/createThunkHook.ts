import { useCallback } from "react";
import { useStore } from "src/core";
import type { NexilThunk } from "../effects/createThunk";

/** A hook whose function runs the thunk, and stays the same for the life of the store. */
export const createThunkHook =
  <Payload extends unknown[], Result>(creator: (...payload: Payload) => NexilThunk<Result>) =>
  () => {
    const store = useStore();
    return useCallback((...payload: Payload) => creator(...payload)(store.dispatch, store.getState), [store]);
  };
