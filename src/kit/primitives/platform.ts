import type { Insets, PressableProps, ViewStyle } from "react-native";

/** An element's children stand inside its border. */
const BORDER = 1;

/** The toolkit's browser build takes no press beyond what is seen; an unseen child grows the area instead. */
export function pressArea(hitSlop: Insets | number): { style?: ViewStyle; props?: object } {
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof hitSlop === "number"
    ? { top: hitSlop, right: hitSlop, bottom: hitSlop, left: hitSlop }
    : hitSlop;
  const beyond = (distance: number) => (distance > 0 ? -distance - BORDER : 0);
  return {
    style: {
      position: "absolute",
      top: beyond(top),
      right: beyond(right),
      bottom: beyond(bottom),
      left: beyond(left),
    },
  };
}

/** Browsers tell a press from scrolling by themselves. */
export const touchProps: PressableProps = {};

/** Animations run in the page itself. */
export const usesNativeDriver = false;

export const prefersStillness = (): boolean => window.matchMedia("(prefers-reduced-motion: reduce)").matches;

/** Unlike "hidden", this keeps the browser from scrolling the box to a focused control that is still sliding in. */
export const clipped: object = { overflowX: "clip", overflowY: "clip" };

/** Lets the ring around a focused control run over the upper and the lower edge. */
export const clippedSideways: object = { overflowX: "clip" };

/** For pages that a finger turns. Browsers that may take the swipe for scrolling report only a few of its moves. */
export const turnedSideways: object = { touchAction: "pan-y" };

/** A browser's keyboard has a key for it, and here forms that scroll by themselves would close it, too. */
export const dragClosesKeyboard: object = {};
