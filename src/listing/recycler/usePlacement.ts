import { useCallback, useMemo, useRef, useState } from "react";
import type { ListViewTypes } from "src/core";
import { useSelector } from "src/core";
import { selectFontSizeModifier } from "src/theme";
import type { ListRow } from "../enhancers";
import { placeCells } from "./placeCells";
import { CONTENT_WIDTH, getLayoutProvider, type LayoutConfig } from "./sizes";

/** Browsers report whole points, while the table of sizes has fractions. */
const ROUNDING = 1;

/**
 * Places all rows without drawing them. Cells of one view type are equally high: the table of sizes says how high,
 * until a drawn cell turns out otherwise.
 */
export function usePlacement(rows: readonly ListRow[], layoutConfig: LayoutConfig | undefined) {
  const fontSizeModifier = useSelector(selectFontSizeModifier);
  const latestRows = useRef(rows);
  latestRows.current = rows;
  const provider = useMemo(
    () => getLayoutProvider(latestRows, layoutConfig, fontSizeModifier),
    [layoutConfig, fontSizeModifier],
  );
  const [measured, setMeasured] = useState<Partial<Record<ListViewTypes, number>>>({});

  const placement = useMemo(() => {
    const shapes = rows.map((_row, index) => {
      const viewType = provider.getViewType(index);
      const { width, height } = provider.getCellSize(viewType);
      const drawnHeight = (viewType === undefined ? undefined : measured[viewType]) ?? height;
      return {
        height: Math.abs(drawnHeight - height) < ROUNDING ? height : drawnHeight,
        isHalf: width > 0 && width <= CONTENT_WIDTH / 2,
      };
    });
    return { ...placeCells(shapes), shapes };
  }, [rows, provider, measured]);

  const reportHeight = useCallback((viewType: ListViewTypes, height: number) => {
    setMeasured((known) =>
      Math.abs((known[viewType] ?? Number.NEGATIVE_INFINITY) - height) <= ROUNDING
        ? known
        : { ...known, [viewType]: height },
    );
  }, []);

  return { placement, reportHeight };
}
