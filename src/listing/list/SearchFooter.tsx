import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { _, useHasInternet, useSelector } from "src/core";
import { ErrorMessageWithRetry } from "src/generic";
import { useRetrySearch } from "src/search";
import { Dimensions } from "src/theme";
import { SearchFooterState } from "../constants";
import { useCurrentListLayout } from "../layouts";
import { selectSearchFooterState } from "../selectors";
import { LoadingFooter } from "./LoadingFooter";
import { NoResults, Offline } from "./NoResults";

/** Offline there is nothing to press: the search comes by itself with the connection. */
function SearchFailure() {
  const retry = useRetrySearch();
  return useHasInternet() ? (
    <View style={styles.failure}>
      <ErrorMessageWithRetry subtitle={_("ads")} onRetryPress={retry} />
    </View>
  ) : (
    <Offline />
  );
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

const styles = StyleSheet.create({ failure: { paddingVertical: Dimensions.sectionSpacing } });
