import { useMemo, useState } from "react";
import useLatestCallback from "use-latest-callback";
import { placeRows, type RowSize } from "./placeRows";

export interface PlacedRow<Row> extends RowSize {
  /** Names the row among those of its list. */
  id: string;
  row: Row;
  top: number;
}

/** Browsers report whole points, while estimates may have fractions. */
const ROUNDING = 1;
const FIRST_GUESS = 100;

/** Tells rows apart that have the same key. */
function nameRows<Row>(rows: readonly Row[], keyOf: (row: Row, index: number) => string): string[] {
  const counts = new Map<string, number>();
  return rows.map((row, index) => {
    const key = keyOf(row, index);
    const count = counts.get(key) ?? 0;
    counts.set(key, count + 1);
    return count === 0 ? key : `${key} (${count})`;
  });
}

/**
 * Places all rows without drawing them: at the height that a row had when it was drawn, else at the estimated one.
 * Without an estimate, a row is taken to be as high as the first that was drawn.
 */
export function usePlacement<Row>(
  rows: readonly Row[],
  keyOf: (row: Row, index: number) => string,
  estimateSize: ((row: Row) => RowSize) | undefined,
) {
  const [firstHeight, setFirstHeight] = useState<number>();
  const [measured, setMeasured] = useState<ReadonlyMap<string, number>>(new Map());

  const ids = useMemo(() => nameRows(rows, keyOf), [rows, keyOf]);
  const placement = useMemo(() => {
    const sized = rows.map((row, index) => {
      const id = ids[index] ?? "";
      const size = estimateSize?.(row) ?? { height: firstHeight ?? FIRST_GUESS };
      return { id, row, ...size, height: measured.get(id) ?? size.height };
    });
    const { tops, height } = placeRows(sized);
    return {
      tops,
      height,
      placed: sized.map((row, index): PlacedRow<Row> => ({ ...row, top: tops[index] ?? 0 })),
    };
  }, [rows, ids, estimateSize, firstHeight, measured]);

  const noteHeight = useLatestCallback((id: string, height: number) => {
    const isFirst = !estimateSize && firstHeight === undefined;
    const expected = placement.placed.find((row) => row.id === id)?.height ?? height;
    if (isFirst) {
      setFirstHeight((known) => known ?? height);
    }
    if (isFirst || Math.abs(expected - height) > ROUNDING) {
      setMeasured((known) => new Map(known).set(id, height));
    }
  });

  return { placement, noteHeight };
}
