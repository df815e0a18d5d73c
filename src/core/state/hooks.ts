import { useMemo, useRef, useSyncExternalStore } from "react";
import { useStore } from "react-redux";
import { lruMemoize } from "reselect";

/** The selected value as of this render. The component does not follow the store. */
export function useReduxSnapshot<State, Value>(selector: (state: State) => Value): Value {
  return selector(useStore<State>().getState());
}

const subscribeToNothing = () => () => undefined;

/** Follows the store until the value passes the test, then keeps that value for the component's life. */
export function useStableValueSelector<State, Value>(
  selector: (state: State) => Value,
  isStable: (value: Value) => boolean,
): Value {
  const store = useStore<State>();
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
