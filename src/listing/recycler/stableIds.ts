import { isAdRow, type ListRow } from "../enhancers";

/** An ad keeps its identifier as long as its slot and its card's size stay. */
export const getStableIds =
  (rows: readonly ListRow[] | null | undefined) =>
  (index: number): string => {
    const row = rows?.[index];
    if (!row) {
      return `empty${index}`;
    }
    return isAdRow(row) && row.externalID
      ? `${row.externalID}-${row.requestIndex ?? 0}-${row.viewType}`
      : `nonAd${index}`;
  };
