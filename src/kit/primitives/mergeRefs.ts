import { type Ref, useCallback } from "react";

function assign<Value>(ref: Ref<Value> | undefined, value: Value | null): void {
  if (typeof ref === "function") {
    ref(value);
  } else if (ref) {
    ref.current = value;
  }
}

export function useMergedRef<Value>(first?: Ref<Value>, second?: Ref<Value>): (value: Value | null) => void {
  return useCallback(
    (value: Value | null) => {
      assign(first, value);
      assign(second, value);
    },
    [first, second],
  );
}
