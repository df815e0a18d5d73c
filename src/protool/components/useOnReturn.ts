import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef } from "react";

/** Runs when somebody comes back to the screen, not when it opens. */
export function useOnReturn(callback: () => void): void {
  const isFocused = useIsFocused();
  const wasLeft = useRef(false);
  const run = useEffectEvent(callback);
  useEffect(() => {
    if (isFocused && wasLeft.current) {
      run();
    }
    wasLeft.current = !isFocused;
  }, [isFocused]);
}
