import { type Ref, useLayoutEffect, useRef } from "react";
import type { View, ViewProps } from "react-native";

/** Keeps the keyboard and screen readers out of what is not in sight. */
export function useInertProps(isInert: boolean): ViewProps & { ref?: Ref<View> } {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    const element: unknown = ref.current;
    if (element instanceof HTMLElement) {
      element.inert = isInert;
    }
  }, [isInert]);
  return { ref };
}
