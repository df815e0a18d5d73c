/*
 * Shows the feed in one of three states: a placeholder while it loads, a notice when there is no
 * data, or the sections themselves. The notice depends on the connection, and offers a retry only
 * when the load had failed.
 */
import { StyleSheet, View } from "react-native";
import { ResourceFetchReason, useIsResourceInErrorState, useLoadResource } from "src/api";
import { useFresh } from "src/api/fresh";
import { _, Boundaries, Resource, useHasInternet } from "src/core";
import { LazySection, NoInternetView } from "src/generic";
import { Button, Text } from "src/kit";
import { Dimensions } from "src/theme";
import type { FeedSection } from "../types";
import { useFeed } from "./hooks";
import { PopularCategoryAdsList, PopularCategoryAdsListPlaceholder } from "./PopularCategoryAdsList";

/** The rest lies below the edge of the screen, and is drawn a moment later. */
const SECTIONS_IN_SIGHT = 2;

function NoExploreResults() {
  const retry = useLoadResource(Resource.FEED, ResourceFetchReason.FOREGROUND_REFRESH);
  return (
    <View style={styles.empty}>
      <Text category="h5">{_("No results found")}</Text>
      {useIsResourceInErrorState(Resource.FEED) && (
        <Button size="medium" appearance="outline" onPress={retry}>
          {_("Retry")}
        </Button>
      )}
    </View>
  );
}

const NoResultsSection = () => (useHasInternet() ? <NoExploreResults /> : <NoInternetView />);

/**
 * The same category can appear under a promoted place and under the chosen one, so the key needs
 * both. Without a place, category "5" gets the key "5-".
 */
const renderSection = (section: FeedSection) => (
  <PopularCategoryAdsList
    key={`${section.category.externalID}-${section.location?.slug ?? ""}`}
    feedSection={section}
  />
);

export function ExploreContent() {
  useFresh(Resource.FEED);
  // The cards have hearts.
  useFresh(Resource.FAVORITES);
  const { data, loading } = useFeed();
  // Asked before the data, so the placeholder shows whenever loading is set, whatever data holds.
  if (loading) {
    return <PopularCategoryAdsListPlaceholder />;
  }
  if (!data) {
    return <NoResultsSection />;
  }
  // Of five sections, two are drawn at once and three go into LazySection.
  return (
    <Boundaries>
      {data.slice(0, SECTIONS_IN_SIGHT).map(renderSection)}
      <LazySection>{data.slice(SECTIONS_IN_SIGHT).map(renderSection)}</LazySection>
    </Boundaries>
  );
}

const styles = StyleSheet.create({
  empty: {
    height: Dimensions.screenHeight / 4,
    alignItems: "center",
    justifyContent: "center",
    gap: Dimensions.primarySpacing,
  },
});
