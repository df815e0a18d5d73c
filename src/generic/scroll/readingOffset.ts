import { layoutDirection } from "src/platform/layoutDirection";
import type { StripSize } from "./useStrip";

/** The scroll position at which something so far from the beginning of reading stands at the leading edge. */
export const readingOffset = (distance: number, _size: StripSize): number =>
  layoutDirection.isRTL ? -distance : distance;
