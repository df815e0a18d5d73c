import type { LiteAd } from "src/domain";
import type { ListRow, PlainRow } from "./types";

export const isAdRow = (row: ListRow): row is LiteAd => "externalID" in row;

export const findAdRowIndex = (rows: readonly ListRow[], isWanted: (ad: LiteAd) => boolean): number =>
  rows.findIndex((row) => isAdRow(row) && isWanted(row));

export function insertRow(rows: ListRow[], index: number, viewType: PlainRow["viewType"]): ListRow[] {
  rows.splice(index, 0, { viewType });
  return rows;
}
