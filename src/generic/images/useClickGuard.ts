import { useCallback, useRef } from "react";
import type { View } from "react-native";

/**
 * A browser takes the end of a mouse drag for a click, on the photo and on all around it. Gives the ref of the element
 * that keeps such clicks to itself, and a function to tell that a drag has begun.
 */
export function useClickGuard() {
  const wasDragged = useRef(false);
  const ref = useCallback((view: View | null) => {
    const element: unknown = view;
    if (element instanceof HTMLElement) {
      element.addEventListener(
        "pointerdown",
        () => {
          wasDragged.current = false;
        },
        true,
      );
      element.addEventListener("click", (event) => wasDragged.current && event.stopPropagation(), true);
    }
  }, []);
  const markDrag = useCallback(() => {
    wasDragged.current = true;
  }, []);
  return { ref, markDrag };
}
