import { type Ref, useLayoutEffect, useRef } from "react";
import type { View, ViewProps } from "react-native";
import { focusFirstIn } from "src/kit";

/** Keeps the keyboard and screen readers out of what is not in sight, and may lead them in once it is. */
export function useInertProps(isInert: boolean, takesFocus = false): ViewProps & { ref?: Ref<View> } {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    const element: unknown = ref.current;
    if (element instanceof HTMLElement) {
      element.inert = isInert;
      if (takesFocus && !isInert) {
        focusFirstIn(element);
      }
    }
  }, [isInert, takesFocus]);
  return { ref };
}
