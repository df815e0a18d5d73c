import { startTransition, useDeferredValue, useLayoutEffect, useRef, useState } from "react";
import { ListViewTypes } from "src/core";
import { Dimensions } from "src/theme";
import { isAdRow, type ListRow } from "../enhancers";
import { assignSlots, type Slot } from "./assignSlots";
import { findCellsBetween, type Placement } from "./placeCells";
import { getStableIds } from "./stableIds";

/** The drawn cells follow the scrolling in steps, so that some leave whenever others come. */
const STEP = 200;

/** Cards of the list layout share their components whatever their size. */
const kindOf = ({ viewType = ListViewTypes.MEDIUM_HORIZONTAL_CARD_ITEM }: ListRow): string =>
  viewType <= ListViewTypes.GIANT_HORIZONTAL_CARD_ITEM ? "horizontalCard" : String(viewType);

/** Decides which rows are mounted, and in which recycled cells. */
export function useDrawnCells(rows: readonly ListRow[], placement: Placement, renderAhead: number) {
  const [offset, setOffset] = useState(0);
  // New results first fill the screen alone; what lies ahead follows without holding them up.
  const firstAd = rows.find(isAdRow)?.externalID;
  const ahead = useDeferredValue(firstAd, "") === firstAd ? renderAhead : 0;
  const from = Math.max(0, Math.min(offset, placement.height - Dimensions.screenHeight));
  const { start, end } = findCellsBetween(
    placement,
    from - ahead,
    from + STEP + Dimensions.screenHeight + ahead,
  );

  const mounted = useRef<readonly Slot[]>([]);
  const getID = getStableIds(rows);
  const drawn = rows.slice(start, end);
  const slots = assignSlots(
    mounted.current,
    drawn.map((row, index) => ({ id: getID(start + index), kind: kindOf(row) })),
  );
  useLayoutEffect(() => {
    mounted.current = slots;
  });

  const follow = (scrollOffset: number) => {
    const next = Math.floor(scrollOffset / STEP) * STEP;
    if (Math.abs(next - offset) > ahead) {
      setOffset(next);
    } else {
      // Nothing in sight is missing yet: the drawing may give way to scrolling and presses.
      startTransition(() => setOffset(next));
    }
  };

  return {
    top: placement.tops[start] ?? 0,
    cells: drawn.map((row, index) => ({ row, index: start + index, key: slots[index]?.key })),
    follow,
  };
}
