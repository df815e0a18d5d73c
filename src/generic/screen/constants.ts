import { Dimensions } from "src/theme";

/** Edges of the window that a screen keeps clear of the device's own areas. */
export const SafeAreaViewEdge = { TOP: "top", RIGHT: "right", BOTTOM: "bottom", LEFT: "left" } as const;
export type SafeAreaViewEdge = (typeof SafeAreaViewEdge)[keyof typeof SafeAreaViewEdge];

export const TOP_EDGE = [SafeAreaViewEdge.TOP] as const;
export const BOTTOM_EDGE = [SafeAreaViewEdge.BOTTOM] as const;
export const TOP_AND_BOTTOM_EDGES = [...TOP_EDGE, ...BOTTOM_EDGE] as const;

/** How far the touch area of small controls reaches beyond what is seen. */
export const defaultHitSlop = Object.freeze({
  top: Dimensions.primarySpacing,
  right: Dimensions.primarySpacing,
  bottom: Dimensions.primarySpacing,
  left: Dimensions.primarySpacing,
});

/** What stands at the start of a branded header. */
export const LeftAccessoryType = Object.freeze({ CLOSE: "close", BACK: "back", NONE: "none" });
export type LeftAccessoryType = (typeof LeftAccessoryType)[keyof typeof LeftAccessoryType];
