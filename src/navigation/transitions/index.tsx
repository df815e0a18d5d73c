import { findFocusedRoute } from "@react-navigation/native";
import { type CSSProperties, useEffect, useRef } from "react";
import { interactions } from "src/platform/interactions";
import { keepDoublePressesTogether } from "./doublePresses";
import type { StackLayoutProps } from "./types";
import { usePageTitle } from "./usePageTitle";
import { useScreenFocus } from "./useScreenFocus";

interface Emitter {
  emit(event: { type: "transitionEnd"; target: string; data: { closing: boolean } }): void;
}

/** Tells a screen that it has come to rest, which the browser's stack does not. */
function useTransitionEnds({ state, navigation }: StackLayoutProps): void {
  const { emit } = navigation as Emitter;
  const key = state.routes[state.index]?.key;
  useEffect(() => {
    if (key) {
      interactions.runAfter(() => emit({ type: "transitionEnd", target: key, data: { closing: false } }));
    }
  }, [key, emit]);
}

const STACK = "screen-stack";

/**
 * The browser's stack and tabs take covered screens out of the page. They stay, unseen and out of reach: without a size,
 * their lists would forget where they were.
 */
const coveredScreens = `
  .${STACK} > * > [aria-hidden="true"][style*="display: none"],
  .${STACK} [style*="z-index: -1"][style*="display: none"] {
    display: flex !important;
    visibility: hidden;
    content-visibility: hidden;
  }`;

const fill: CSSProperties = { display: "flex", flexDirection: "column", flex: 1, minHeight: 0 };

/** Surrounds a stack's screens. */
export function StackLayout(props: StackLayoutProps) {
  useTransitionEnds(props);
  useEffect(keepDoublePressesTogether, []);
  const stack = useRef<HTMLDivElement>(null);
  const shown = findFocusedRoute(props.state);
  // A tab has no key before its navigator has been drawn.
  usePageTitle(stack, shown?.key ?? shown?.name);
  const noteFocus = useScreenFocus(stack, props.state.routes[props.state.index]?.key);
  return (
    <div ref={stack} className={STACK} style={fill} onFocusCapture={noteFocus}>
      <style href={STACK} precedence="default">
        {coveredScreens}
      </style>
      {props.children}
    </div>
  );
}
