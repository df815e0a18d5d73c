import { findFocusedRoute } from "@react-navigation/native";
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from "react";
import { changeScene, goOnReading } from "src/kit";
import { interactions } from "src/platform/interactions";
import { beginTransition } from "./running";
import type { StackLayoutProps } from "./types";

/** Phones do not tell when a sheet has closed, as the screen beneath it was in sight all the time. */
const LONGEST_CLOSING = 800;

/** For so long after a transition screen readers place their own focus, at the top of the screen. */
const READERS_OWN_TIME = 500;

/** Phones tell of the end of a transition themselves. Of its start they tell only after the new screen's effects have run. */
export function StackLayout({ state, children }: StackLayoutProps) {
  const key = state.routes[state.index]?.key;
  const depth = useRef(0);
  const begin = useEffectEvent(() => {
    const isClosing = state.index < depth.current;
    depth.current = state.index;
    changeScene();
    return beginTransition(isClosing ? LONGEST_CLOSING : undefined);
  });
  useLayoutEffect(() => (key ? begin() : undefined), [key]);
  const goOn = useEffectEvent(() => {
    const shown = findFocusedRoute(state)?.key;
    if (key && shown) {
      goOnReading(shown, key);
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another screen on top is the reason to go on
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const cancel = interactions.runAfter(() => {
      timer = setTimeout(goOn, READERS_OWN_TIME);
    });
    return () => {
      cancel();
      clearTimeout(timer);
    };
  }, [key]);
  return <>{children}</>;
}
