import { type Ref, useLayoutEffect, useRef } from "react";
import type { View, ViewProps } from "react-native";
import { focusFirstIn } from "src/kit";

/** Who writes with a finger gets no keyboard unasked. */
function giveBackFocus(control?: HTMLElement): void {
  if (document.activeElement === document.body && window.matchMedia("(pointer: fine)").matches) {
    control?.focus({ preventScroll: true });
  }
}

/**
 * Keeps the keyboard and screen readers out of what is not in sight. Once it is, it may lead them in: to the first control, or
 * "back" to the one that had the focus.
 */
export function useInertProps(
  isInert: boolean,
  takesFocus: boolean | "back" = false,
): ViewProps & { ref?: Ref<View> } {
  const ref = useRef<View>(null);
  const left = useRef<HTMLElement>(undefined);
  useLayoutEffect(() => {
    const element: unknown = ref.current;
    if (element instanceof HTMLElement) {
      const focused = document.activeElement;
      element.inert = isInert;
      if (isInert) {
        left.current = focused instanceof HTMLElement && element.contains(focused) ? focused : undefined;
      } else if (takesFocus === "back") {
        giveBackFocus(left.current);
      } else if (takesFocus) {
        focusFirstIn(element);
      }
    }
  }, [isInert, takesFocus]);
  return { ref };
}
