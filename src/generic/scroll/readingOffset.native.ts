import { layoutDirection } from "src/platform/layoutDirection";
import type { StripSize } from "./useStrip";

/** Phones count from the left in both directions. */
export const readingOffset = (distance: number, { content, viewport }: StripSize): number =>
  layoutDirection.isRTL ? Math.max(0, content - viewport - distance) : distance;
