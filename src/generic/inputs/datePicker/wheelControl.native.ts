import type { ViewProps } from "react-native";

/** On phones a scroll view takes no value and no actions of a screen reader, so the view around it is the control. */
export const placeWheelControl = (control: ViewProps) => ({
  frame: { ...control, accessible: true },
  scroller: {},
});
