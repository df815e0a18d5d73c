import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useEnableSearchAdsCount } from "src/api";
import { _, addTestID, type RootState, useSelector } from "src/core";
import { Text, useAnnouncement } from "src/kit";
import { useLocationName } from "src/locations";
import { selectIsAwaitingHits, selectSearchKeyword, selectTotalSearchHitCount } from "src/search/engine";
import { SortButton } from "src/search/sort";
import { Dimensions } from "src/theme";
import { getRemarketingTitle, getSearchTitle } from "../countTexts";
import { selectSearchedCategory } from "../selectors";

const selectHasCountedHits = (state: RootState) =>
  selectTotalSearchHitCount(state) > 0 && !selectIsAwaitingHits(state);

/** The screen tells what was found: above the list, the title goes and comes as that scrolls. */
export function useResultsNews(title: string): void {
  useAnnouncement(useSelector(selectHasCountedHits) && title);
}

const TitleRow = ({ title, children }: { title: string; children?: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      {children}
      <Text
        category="s2"
        role="heading"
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

export function useSearchTitle(): string {
  const count = useSelector(selectTotalSearchHitCount);
  const showsCount = useEnableSearchAdsCount();
  const searched = {
    query: useSelector(selectSearchKeyword),
    category: useSelector(selectSearchedCategory)?.name,
    place: useLocationName() ?? "",
  };
  return getSearchTitle(showsCount ? count : 0, searched);
}

export const SearchTitle = () => (
  <TitleRow title={useSearchTitle()}>
    <Text category="p2" appearance="hint">
      {_("Showing:")}
    </Text>
  </TitleRow>
);

export function useRemarketingTitle(): string {
  const count = useSelector(selectTotalSearchHitCount);
  const isUnknown = useSelector(selectIsAwaitingHits) && count === 0;
  return isUnknown ? _("Loading ...") : getRemarketingTitle(count);
}

export const RemarketingSearchTitle = () => <TitleRow title={useRemarketingTitle()} />;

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
