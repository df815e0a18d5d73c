import { selectDFPDisplayConfig } from "src/api";
import { DFP, type Insertion, insertElementsIntoArray, ListLayoutType, ListViewTypes } from "src/core";
import { DFPVisualisation } from "src/dfp/constants";
import { insertRow, isAdRow } from "./rows";
import type { HitsEnhancer, ListRow } from "./types";

/** The ads' places in the list, by their number among the ads, from 1. */
type AdPositions = ReadonlyMap<number, number>;

interface DFPSlotConfig {
  /** The number of the ad that the first display ad follows. */
  initialIndex: number;
  step: number;
}

export function mapAdsPostion(rows: readonly ListRow[]): AdPositions {
  const positions = new Map<number, number>();
  rows.forEach((row, position) => {
    if (isAdRow(row)) {
      positions.set(positions.size + 1, position);
    }
  });
  return positions;
}

/** The place behind the ad with this number; without such an ad, behind the last one. */
export function getBannerPosition(positions: AdPositions, ordinal: number): number {
  const position = positions.get(Math.min(ordinal, positions.size));
  return position === undefined ? ordinal : position + 1;
}

/** Remote values may be anything; a step that does not lead on would never end. */
const countOr = (value: number, fallback: number): number =>
  Number.isSafeInteger(value) && value > 0 ? value : fallback;

export function insertDFPsIntoArray(
  rows: ListRow[],
  config: DFPSlotConfig,
  visualisation: DFPVisualisation,
): ListRow[] {
  const positions = mapAdsPostion(rows);
  if (positions.size === 0) {
    return rows;
  }
  const step = countOr(config.step, DFP.slotsStep);
  const slots: Insertion<ListRow>[] = [];
  for (
    let ordinal = countOr(config.initialIndex, DFP.firstSlotIndex);
    ordinal < rows.length;
    ordinal += step
  ) {
    slots.push({
      index: getBannerPosition(positions, ordinal),
      item: { viewType: ListViewTypes.BANNER, index: slots.length, visualisation },
    });
  }
  return insertElementsIntoArray(rows, slots);
}

export const insertDFPEnhancer: HitsEnhancer = (rows, { state, layoutType }) =>
  insertDFPsIntoArray(
    rows,
    selectDFPDisplayConfig(state),
    layoutType === ListLayoutType.HORIZONTAL ? DFPVisualisation.LIST : DFPVisualisation.MOSAIC,
  );

export const insertInterscrollerEnhancer: HitsEnhancer = (rows) => {
  const position = mapAdsPostion(rows).get(DFP.interscrollerIndex);
  return position !== undefined && position + 1 < rows.length
    ? insertRow(rows, position + 1, ListViewTypes.INTERSCROLLER)
    : rows;
};
