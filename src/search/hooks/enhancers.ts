import { ListLayoutType, ListViewTypes } from "src/core";
import { type HitsEnhancer, isAdRow, type PlainRow } from "src/listing/enhancers";

const LOADING_ROWS = 6;

export const insertNoResultsElement: HitsEnhancer = (rows, { loading, hasFailed }) =>
  loading || hasFailed || rows.some(isAdRow) ? rows : [...rows, { viewType: ListViewTypes.NO_RESULTS }];

export const insertLoadingElements: HitsEnhancer = (rows, { loading, fetchedAll, layoutType }) => {
  if (!loading || fetchedAll) {
    return rows;
  }
  const viewType =
    layoutType === ListLayoutType.HORIZONTAL
      ? ListViewTypes.MEDIUM_HORIZONTAL_PLACEHOLDER
      : ListViewTypes.LARGE_VERTICAL_PLACEHOLDER;
  return [...rows, ...Array<PlainRow>(LOADING_ROWS).fill({ viewType })];
};
