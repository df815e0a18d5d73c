import { useEffect } from "react";
import { interactions } from "src/platform/interactions";
import type { StackLayoutProps } from "./types";

interface Emitter {
  emit(event: { type: "transitionEnd"; target: string; data: { closing: boolean } }): void;
}

/** Surrounds a stack's screens. Tells a screen that it has come to rest, which the browser's stack does not. */
function TransitionEnds({ state, navigation, children }: StackLayoutProps) {
  const { emit } = navigation as Emitter;
  const key = state.routes[state.index]?.key;
  useEffect(() => {
    if (key) {
      interactions.runAfter(() => emit({ type: "transitionEnd", target: key, data: { closing: false } }));
    }
  }, [key, emit]);
  return children;
}

export const StackLayout = (props: StackLayoutProps) => <TransitionEnds {...props} />;
