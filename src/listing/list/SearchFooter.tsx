import { memo } from "react";
import { useSelector } from "src/core";
import { SearchFooterState } from "../constants";
import { useCurrentListLayout } from "../layouts";
import { selectSearchFooterState } from "../selectors";
import { LoadingFooter } from "./LoadingFooter";
import { NoResults } from "./NoResults";

export const SearchFooter = memo(function SearchFooter() {
  const state = useSelector(selectSearchFooterState);
  const layoutType = useCurrentListLayout();
  switch (state) {
    case SearchFooterState.EMPTY:
      return null;
    case SearchFooterState.NO_RESULTS:
      return <NoResults />;
    default:
      return <LoadingFooter isFirstPage={state === SearchFooterState.PLACEHOLDERS} layoutType={layoutType} />;
  }
});
