import { selectEnableAutomaticRadiusSlots } from "src/api";
import { ListLayoutType, ListViewTypes } from "src/core";
import { CategoryUtils } from "src/domain";
import {
  selectCurrentSearchParams,
  selectSearchLoadingState,
  selectTotalSearchHitCount,
} from "src/search/engine";
import { selectHasNextPage } from "./selectors";
import type { HitsEnhancer, PlainRow } from "./types";

export const insertExpandYourSearchElement: HitsEnhancer = (rows, { state }) => {
  const isAtEnd =
    selectSearchLoadingState(state).loaded &&
    !selectEnableAutomaticRadiusSlots(state) &&
    selectTotalSearchHitCount(state) > 0 &&
    !selectHasNextPage(state);
  return isAtEnd ? [...rows, { viewType: ListViewTypes.EXPAND_YOUR_SEARCH }] : rows;
};

const PLACEHOLDERS = {
  list: {
    count: 3,
    job: ListViewTypes.SMALL_HORIZONTAL_PLACEHOLDER,
    other: ListViewTypes.MEDIUM_HORIZONTAL_PLACEHOLDER,
  },
  tiles: {
    count: 6,
    job: ListViewTypes.SMALL_VERTICAL_PLACEHOLDER,
    other: ListViewTypes.LARGE_VERTICAL_PLACEHOLDER,
  },
} as const;

export const insertPlaceholdersEnhancer: HitsEnhancer = (rows, { state, layoutType }) => {
  if (!selectHasNextPage(state) && !selectSearchLoadingState(state).loading) {
    return rows;
  }
  const { count, job, other } = PLACEHOLDERS[layoutType === ListLayoutType.HORIZONTAL ? "list" : "tiles"];
  const isJob = CategoryUtils.isOfJobsType(selectCurrentSearchParams(state).category);
  const placeholder: PlainRow = { viewType: isJob ? job : other };
  return [...rows, ...Array<PlainRow>(count).fill(placeholder)];
};
