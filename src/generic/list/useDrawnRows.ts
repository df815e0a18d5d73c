import { startTransition, useDeferredValue, useState } from "react";
import { Dimensions } from "src/theme";
import { findRowsBetween } from "./placeRows";
import type { PlacedRow } from "./usePlacement";

/** The drawn rows follow the scrolling in steps, so that some leave whenever others come. */
const STEP = 200;
const NO_CONTENT = {};

interface Placement<Row> {
  placed: readonly PlacedRow<Row>[];
  tops: readonly number[];
  height: number;
}

/** Decides which rows are mounted: those around the screen, and the one that had the focus last. */
export function useDrawnRows<Row>(
  placement: Placement<Row>,
  renderAheadOffset: number,
  resetCondition: unknown,
) {
  const { placed, tops, height } = placement;
  const [offset, setOffset] = useState(0);
  // Another content first fills the screen alone; what lies ahead follows without holding it up.
  const isShown = useDeferredValue(resetCondition, NO_CONTENT) === resetCondition;
  const ahead = isShown ? renderAheadOffset : 0;
  const from = Math.max(0, Math.min(offset, height - Dimensions.screenHeight));
  const to = from + STEP + Dimensions.screenHeight;
  const { start, end } = findRowsBetween(placement, from - ahead, to + ahead);

  // If the focused control went, the keyboard would lose its place and could not scroll on.
  const [focusedID, noteFocus] = useState<string>();
  const focusedIndex = placed.findIndex(({ id }) => id === focusedID);
  const isApart = focusedIndex >= 0 && (focusedIndex < start || focusedIndex >= end);
  const apart = isApart ? placed.slice(focusedIndex, focusedIndex + 1) : [];
  const around = placed.slice(start, end);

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
    drawn: focusedIndex < start ? [...apart, ...around] : [...around, ...apart],
    /** Stands at its place by itself, away from the others. */
    apart: apart[0],
    heightBefore: tops[start] ?? 0,
    heightAfter: height - (tops[end] ?? height),
    follow,
    noteFocus,
  };
}
