import { useLayoutEffect } from "react";
import { beginTransition } from "./running";
import type { StackLayoutProps } from "./types";

/** Phones tell of the end of a transition themselves. Of its start they tell only after the new screen's effects have run. */
export function StackLayout({ state, children }: StackLayoutProps) {
  const key = state.routes[state.index]?.key;
  useLayoutEffect(() => (key ? beginTransition() : undefined), [key]);
  return <>{children}</>;
}
