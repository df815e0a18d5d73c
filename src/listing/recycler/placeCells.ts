interface CellShape {
  height: number;
  /** Two such cells share a line. */
  isHalf: boolean;
}

export interface Placement {
  /** How far each cell's line lies from the top of the content. */
  tops: readonly number[];
  height: number;
}

export function placeCells(cells: readonly CellShape[]): Placement {
  let top = 0;
  let height = 0;
  let hasRoom = false;
  const tops = cells.map((cell) => {
    const joinsLine = hasRoom && cell.isHalf;
    top = joinsLine ? top : height;
    hasRoom = cell.isHalf && !joinsLine;
    height = Math.max(height, top + cell.height);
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

/** The cells of all lines that reach into the span; `end` is the first one after them. */
export function findCellsBetween(
  { tops }: Placement,
  from: number,
  to: number,
): { start: number; end: number } {
  const firstTop = tops[countAbove(tops, from) - 1] ?? 0;
  return { start: countAbove(tops, firstTop), end: countAbove(tops, to) };
}
