import { useCallback, useEffect, useRef } from "react";
import type { EventParameters } from "src/tracking";

/** Counts the changes of a gallery's photo and sends their sum once, when the gallery goes away. */
export function useSwipeTracking(send: (summary: EventParameters) => void, firstIndex = 0) {
  const swipes = useRef({ count: 0, highest: 0, current: firstIndex, send });
  swipes.current.send = send;
  useEffect(
    () => () => {
      const { count, highest } = swipes.current;
      if (count > 0) {
        swipes.current.send({ value: count, image_position: highest });
      }
    },
    [],
  );
  const onIndexChange = useCallback((index: number) => {
    const { count, highest, current } = swipes.current;
    if (index !== current) {
      swipes.current = {
        ...swipes.current,
        count: count + 1,
        highest: Math.max(highest, index),
        current: index,
      };
    }
  }, []);
  return { onIndexChange, getIndex: useCallback(() => swipes.current.current, []) };
}
