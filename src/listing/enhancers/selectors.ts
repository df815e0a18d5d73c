import {
  type SearchRootState,
  selectSearchMaxPageAllowedOption,
  selectSearchPageNumber,
  selectTotalSearchPageCount,
} from "src/search/engine";

export function selectHasNextPage(state: SearchRootState): boolean {
  const lastPage = Math.min(
    selectTotalSearchPageCount(state),
    selectSearchMaxPageAllowedOption(state) ?? Number.POSITIVE_INFINITY,
  );
  return selectSearchPageNumber(state) < lastPage;
}
