import type { ViewProps } from "react-native";

/** In a browser the keyboard has to reach what scrolls, so that is the control. */
export const placeWheelControl = (control: ViewProps) => ({ frame: {}, scroller: control });
