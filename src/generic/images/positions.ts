/** The photo that a gallery starts with. */
export function computeDefaultIndex(firstItem: number | null | undefined, count: number): number {
  return Math.max(0, Math.min(firstItem ?? 0, count - 1));
}

/** The photo to point to while a gallery moves; null leaves the indicator as it is until the gallery settles. */
export function computeMovingIndex(progress: number): number | null {
  "worklet";
  return progress % 10 > 0.5 ? Math.round(progress) : null;
}

/** Cuts a list into consecutive groups whose sizes follow the pattern over and over. */
export function createGridSetup<Item>(items: readonly Item[], pattern: readonly number[]): Item[][] {
  const groups: Item[][] = [];
  let start = 0;
  while (start < items.length) {
    const size = Math.max(1, pattern[groups.length % pattern.length] ?? 1);
    groups.push(items.slice(start, start + size));
    start += size;
  }
  return groups;
}
