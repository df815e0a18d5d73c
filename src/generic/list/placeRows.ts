export interface RowSize {
  height: number;
  /** Two such rows share a line. */
  isHalf?: boolean;
}

interface Placement {
  /** How far each row's line lies from the top of the rows. */
  tops: readonly number[];
  height: number;
}

export function placeRows(sizes: readonly RowSize[]): Placement {
  let top = 0;
  let height = 0;
  let hasRoom = false;
  const tops = sizes.map((size) => {
    const joinsLine = hasRoom && Boolean(size.isHalf);
    top = joinsLine ? top : height;
    hasRoom = Boolean(size.isHalf) && !joinsLine;
    height = Math.max(height, top + size.height);
    return top;
  });
  return { tops, height };
}

function countAbove(tops: readonly number[], offset: number): number {
  let low = 0;
  let high = tops.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    if ((tops[middle] ?? 0) < offset) {
      low = middle + 1;
    } else {
      high = middle;
    }
  }
  return low;
}

/** The rows of all lines that reach into the span; `end` is the first one after them. */
export function findRowsBetween(
  { tops }: Placement,
  from: number,
  to: number,
): { start: number; end: number } {
  const firstTop = tops[countAbove(tops, from) - 1] ?? 0;
  return { start: countAbove(tops, firstTop), end: countAbove(tops, to) };
}
