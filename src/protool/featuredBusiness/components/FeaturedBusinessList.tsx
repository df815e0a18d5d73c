import { memo } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { _, addTestID, useSelector } from "src/core";
import type { FeaturedBusiness } from "src/domain";
import { HorizontalFlatList } from "src/generic/scroll";
import { Divider, Text } from "src/kit";
import { useFeaturedAdsCount } from "src/search/engine";
import { Dimensions } from "src/theme";
import { useFetchFeaturedBusiness, useShuffleFeaturedBusiness } from "../hooks";
import { selectIsFeaturedBusinessAvailable } from "../selectors";
import { FeaturedBusinessItem, ITEM_WIDTH } from "./FeaturedBusinessItem";

const { primarySpacing, secondarySpacing } = Dimensions;

const getKey = ({ id }: FeaturedBusiness) => String(id);
const renderItem = ({ item }: { item: FeaturedBusiness }) => <FeaturedBusinessItem item={item} />;

/** Memoised, so that the logos keep their places while the screen around them is drawn again. */
export const HorizontalFeaturedBusinessList = memo(function HorizontalFeaturedBusinessList() {
  return (
    <HorizontalFlatList
      {...addTestID("featuredBuisness")}
      data={useShuffleFeaturedBusiness()}
      keyExtractor={getKey}
      renderItem={renderItem}
      cellWidth={ITEM_WIDTH}
      initialNumToRender={4}
      gap={primarySpacing}
      shouldScrollToStart
      contentContainerStyle={[styles.inset, styles.list]}
    />
  );
});

/** The businesses of the searched category under their title, when there are any. */
export function FeaturedBusinessList({ style }: { style?: StyleProp<ViewStyle> }) {
  useFetchFeaturedBusiness();
  return useSelector(selectIsFeaturedBusinessAvailable) ? (
    <View style={[styles.block, style]}>
      <Text category="s1" role="heading" style={styles.inset}>
        {_("Featured Businesses")}
      </Text>
      <HorizontalFeaturedBusinessList />
    </View>
  ) : null;
}

/** Stands between the featured businesses and the featured ads. */
export function FeaturedBusinessDivider() {
  const hasFeaturedAds = useFeaturedAdsCount() > 0;
  const isAvailable = useSelector(selectIsFeaturedBusinessAvailable);
  return hasFeaturedAds && isAvailable ? <Divider {...addTestID("FeaturedBusinessDivider")} /> : null;
}

const styles = StyleSheet.create({
  block: { gap: secondarySpacing, paddingTop: secondarySpacing },
  inset: { paddingHorizontal: Dimensions.ternarySpacing },
  // Inside the list, which would cut the dots below Arabic letters at its edge.
  list: { paddingBottom: secondarySpacing },
});
