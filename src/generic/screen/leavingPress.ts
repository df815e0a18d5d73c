import type { GestureResponderEvent } from "react-native";

/** Screens have changed by then; who presses again means the next one. */
const TRANSITION = 400;

let lastPress = Number.NEGATIVE_INFINITY;

/**
 * What a header's button does when pressed to leave its screen. The second half of a double press, which may land on the
 * button of the screen beneath, does nothing.
 */
export const onLeavingPress =
  (leave: () => void) =>
  ({ timeStamp }: GestureResponderEvent): void => {
    if (timeStamp - lastPress >= TRANSITION) {
      lastPress = timeStamp;
      leave();
    }
  };
