import { useMemo, useRef, useSyncExternalStore } from "react";
import { useSelector as useAnySelector, useStore as useAnyStore } from "react-redux";
import type { Store } from "redux";
import { lruMemoize } from "reselect";
import type { RootState } from "./types";

export const useSelector: <Value>(
  selector: (state: RootState) => Value,
  isEqual?: (a: Value, b: Value) => boolean,
) => Value = useAnySelector;

export const useStore: () => Store<RootState> = useAnyStore;

/** The selected value as of this render. The component does not follow the store. */
export function useReduxSnapshot<Value>(selector: (state: RootState) => Value): Value {
  return selector(useStore().getState());
}

const subscribeToNothing = () => () => undefined;

/** Follows the store until the value passes the test, then keeps that value for the component's life. */
export function useStableValueSelector<Value>(
  selector: (state: RootState) => Value,
  isStable: (value: Value) => boolean,
): Value {
  const store = useStore();
  const remembered = useRef<{ value: Value } | null>(null);
  const latestTest = useRef(isStable);
  latestTest.current = isStable;

  const select = useMemo(() => {
    // React reads the value several times and takes a fresh list for a change.
    const selectOnce = lruMemoize(selector);
    return () => {
      if (remembered.current) {
        return remembered.current.value;
      }
      const value = selectOnce(store.getState());
      if (latestTest.current(value)) {
        remembered.current = { value };
      }
      return value;
    };
  }, [selector, store]);

  return useSyncExternalStore(remembered.current ? subscribeToNothing : store.subscribe, select, select);
}
