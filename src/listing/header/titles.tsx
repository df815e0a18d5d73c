import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useEnableSearchAdsCount } from "src/api";
import { _, addTestID, type RootState, useSelector } from "src/core";
import { Text } from "src/kit";
import { useLocationName } from "src/locations";
import { selectIsAwaitingHits, selectSearchKeyword, selectTotalSearchHitCount } from "src/search/engine";
import { SortButton } from "src/search/sort";
import { Dimensions } from "src/theme";
import { getRemarketingTitle, getSearchTitle } from "../countTexts";
import { selectSearchedCategory } from "../selectors";

const selectHasCountedHits = (state: RootState) =>
  selectTotalSearchHitCount(state) > 0 && !selectIsAwaitingHits(state);

const TitleRow = ({ title, children }: { title: string; children?: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      {children}
      <Text
        category="s2"
        role="heading"
        isNews={useSelector(selectHasCountedHits)}
        numberOfLines={2}
        style={styles.title}
        {...addTestID("searchSummary")}
      >
        {title}
      </Text>
    </View>
    <SortButton />
  </View>
);

export function SearchTitle() {
  const count = useSelector(selectTotalSearchHitCount);
  const showsCount = useEnableSearchAdsCount();
  const searched = {
    query: useSelector(selectSearchKeyword),
    category: useSelector(selectSearchedCategory)?.name,
    place: useLocationName() ?? "",
  };
  return (
    <TitleRow title={getSearchTitle(showsCount ? count : 0, searched)}>
      <Text category="p2" appearance="hint">
        {_("Showing:")}
      </Text>
    </TitleRow>
  );
}

export function RemarketingSearchTitle() {
  const count = useSelector(selectTotalSearchHitCount);
  const isUnknown = useSelector(selectIsAwaitingHits) && count === 0;
  return <TitleRow title={isUnknown ? _("Loading ...") : getRemarketingTitle(count)} />;
}

const { ternarySpacing, elementSpacing } = Dimensions;

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: ternarySpacing,
    minHeight: 44,
    paddingHorizontal: ternarySpacing,
  },
  texts: { flex: 1, flexDirection: "row", alignItems: "center", gap: elementSpacing },
  title: { flexShrink: 1 },
});
