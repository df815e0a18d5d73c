import { useEffect, useEffectEvent } from "react";
import { askAgain } from "src/platform/askAgain";

/** For what has no "Retry": while it is lost, it is asked for again by itself. */
export function useAskAgain(isLost: boolean, ask: () => void): void {
  const notify = useEffectEvent(ask);
  useEffect(() => (isLost ? askAgain(() => notify()) : undefined), [isLost]);
}
