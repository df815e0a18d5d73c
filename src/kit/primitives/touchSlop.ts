import type { Insets } from "react-native";

const COMFORTABLE_SIZE = 44;

/** How far the press area of a lower control reaches above and below it. */
export function touchSlop(height: number): Insets | undefined {
  const missing = COMFORTABLE_SIZE - height;
  return missing > 0 ? { top: missing / 2, bottom: missing / 2 } : undefined;
}

/** The same on all sides, for controls that are as narrow as they are low. */
export function touchSlopAround(size: number): number | undefined {
  const missing = COMFORTABLE_SIZE - size;
  return missing > 0 ? missing / 2 : undefined;
}
