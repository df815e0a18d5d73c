import { layoutDirection } from "src/platform/layoutDirection";

/** Turns a way in reading order into one on the screen, and back: 1 where reading goes to the right, -1 where it goes to the left. */
export const FORWARD = layoutDirection.isRTL ? -1 : 1;
