import { EMPTY_OBJECT, type RootState } from "src/core";
import type { SearchParams } from "src/domain";

/** The filters applied to the ads of whichever profile is open. */
export const selectSearchParams = ({ userProfile }: RootState): SearchParams =>
  userProfile.searchParams ?? EMPTY_OBJECT;

export const selectCategoryFilterValue = (state: RootState) => selectSearchParams(state).category;
export const selectLocationFilterValue = (state: RootState) => selectSearchParams(state).location;

export const selectExtraFiltersCount = (state: RootState): number =>
  Object.keys(selectSearchParams(state).extraFields ?? EMPTY_OBJECT).length;
