const HEADER_HEIGHT = 56;

export const computeParallaxAnimationRatio = (windowHeight: number, rowHeight: number): number =>
  Math.min(1, (windowHeight - HEADER_HEIGHT) / rowHeight) ** 2;

/** How far the ad lies below its row while the row passes the screen. */
export function computeParallaxShift(
  scrollOffset: number,
  rowTop: number,
  rowHeight: number,
  ratio: number,
): number {
  "worklet";
  const passed = scrollOffset && rowTop ? scrollOffset - rowTop : -rowHeight;
  return Math.max(-rowHeight, Math.min(passed, rowHeight)) * ratio;
}
