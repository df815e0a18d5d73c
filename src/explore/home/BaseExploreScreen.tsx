import { ScrollView, StyleSheet } from "react-native";
import { useEnableHomeBanners } from "src/api";
import { CategoryHorizontalSection } from "src/categories/refine";
import { _, addTestID, Boundaries, Boundary } from "src/core";
import { BottomTabScreen, TOP_EDGE } from "src/generic";
import { UnseenText } from "src/kit";
import { RecentSearches } from "src/search/recent";
import { Dimensions } from "src/theme";
import { HomeWidgetSlider } from "../banners/HomeWidgetSlider";
import { ExploreContent } from "../feed/ExploreContent";
import { NoSupportBanner } from "../prompts/NoSupportBanner";
import { UpdateBanner } from "../prompts/UpdateBanner";
import type { VerticalEntry } from "../types";
import { VerticalsHeader } from "../verticals/VerticalsHeader";
import { StickyHeader } from "./StickyHeader";
import { useScrollToTopOnFilterChange } from "./useScrollToTopOnFilterChange";

const STICKY_CHILDREN = [1];

export function BaseExploreScreen({
  verticalsExtraEntries,
}: {
  verticalsExtraEntries?: readonly VerticalEntry[];
}) {
  const scroller = useScrollToTopOnFilterChange();
  const showsBanners = useEnableHomeBanners();
  return (
    <BottomTabScreen edges={TOP_EDGE} level="1">
      {/* The page shows no title, so screen readers get one of their own. */}
      <UnseenText role="heading">{_("Home")}</UnseenText>
      <ScrollView
        ref={scroller}
        bounces={false}
        showsVerticalScrollIndicator={false}
        stickyHeaderIndices={STICKY_CHILDREN}
        {...addTestID("exploreScreen")}
      >
        <Boundary>
          <VerticalsHeader extraEntries={verticalsExtraEntries} />
        </Boundary>
        <StickyHeader level="1" />
        <Boundaries>
          <CategoryHorizontalSection
            title={_("Explore categories")}
            titleTextCategory="h5"
            seeAllTextAppearance="hint"
            seeAllTextStatus="basic"
            style={styles.categories}
          />
          {showsBanners && <HomeWidgetSlider style={styles.banners} />}
          <RecentSearches />
          <ExploreContent />
        </Boundaries>
      </ScrollView>
      <Boundaries>
        <UpdateBanner />
        <NoSupportBanner />
      </Boundaries>
    </BottomTabScreen>
  );
}

const styles = StyleSheet.create({
  categories: { marginTop: Dimensions.ternarySpacing, marginBottom: Dimensions.primarySpacing },
  banners: { marginBottom: Dimensions.primarySpacing },
});
