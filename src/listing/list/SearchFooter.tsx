import { memo } from "react";
import { useHasInternet, useSelector } from "src/core";
import { NoInternetView } from "src/generic";
import { useRetrySearch } from "src/search";
import { SearchFooterState } from "../constants";
import { useCurrentListLayout } from "../layouts";
import { selectSearchFooterState } from "../selectors";
import { ListFailure } from "./ListFailure";
import { LoadingFooter } from "./LoadingFooter";
import { NoResults } from "./NoResults";

/** Offline there is nothing to press: the search comes by itself with the connection. */
function SearchFailure() {
  const retry = useRetrySearch();
  return useHasInternet() ? <ListFailure onRetry={retry} /> : <NoInternetView />;
}

export const SearchFooter = memo(function SearchFooter() {
  const state = useSelector(selectSearchFooterState);
  const layoutType = useCurrentListLayout();
  switch (state) {
    case SearchFooterState.EMPTY:
      return null;
    case SearchFooterState.NO_RESULTS:
      return <NoResults />;
    case SearchFooterState.FAILED:
      return <SearchFailure />;
    default:
      return <LoadingFooter isFirstPage={state === SearchFooterState.PLACEHOLDERS} layoutType={layoutType} />;
  }
});
