import { useEffectEvent, useLayoutEffect, useRef } from "react";
import { beginTransition } from "./running";
import type { StackLayoutProps } from "./types";

/** Phones do not tell when a sheet has closed, as the screen beneath it was in sight all the time. */
const LONGEST_CLOSING = 800;

/** Phones tell of the end of a transition themselves. Of its start they tell only after the new screen's effects have run. */
export function StackLayout({ state, children }: StackLayoutProps) {
  const key = state.routes[state.index]?.key;
  const depth = useRef(0);
  const begin = useEffectEvent(() => {
    const isClosing = state.index < depth.current;
    depth.current = state.index;
    return beginTransition(isClosing ? LONGEST_CLOSING : undefined);
  });
  useLayoutEffect(() => (key ? begin() : undefined), [key]);
  return <>{children}</>;
}
