/*
 * Draws one section of the feed, a title with a "See all" link above a row of ad cards, and a
 * placeholder of the same build. The kind of card follows from each ad's top category. A press on
 * a card opens that ad, while the link starts a new search with the section's place and category.
 * The section and its cards are both memoised, so unchanged props cause no redraw.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID, withSubject } from "src/core";
import { CategoryUtils, type LiteAd } from "src/domain";
import { Text, type TextAppearance, type TextStatus, Touchable, useTheme } from "src/kit";
import {
  LargeVerticalCardListItem,
  MediumVerticalCardListItem,
  SmallVerticalCardListItem,
  useAdCardWidth,
} from "src/listing/cards";
import { useNavigateToSearchedAdDetails, useSearchAnew } from "src/navigation";
import { Dimensions } from "src/theme";
import { CardRow } from "../home/CardRow";
import type { FeedSection } from "../types";

/**
 * Only the first category of the ad decides. Property and vehicles get the large card, jobs the
 * small one, everything else the medium one.
 */
function cardOf({ category: [topLevel] }: LiteAd) {
  if (CategoryUtils.isOfPropertyType(topLevel) || CategoryUtils.isOfVehiclesType(topLevel)) {
    return LargeVerticalCardListItem;
  }
  return CategoryUtils.isOfJobsType(topLevel) ? SmallVerticalCardListItem : MediumVerticalCardListItem;
}

/**
 * The press handler is made inside, so the ad is the only prop that is compared. An inline handler
 * passed in by the row would differ at each render and defeat the memo.
 */
const FeedCard = memo(function FeedCard({ ad }: { ad: LiteAd }) {
  const open = useNavigateToSearchedAdDetails();
  const Card = cardOf(ad);
  return <Card ad={ad} showVerifiedBadge={false} onPress={() => open(ad)} />;
});

interface PopularCategoryAdsListProps {
  feedSection: FeedSection;
  seeAllTextAppearance?: TextAppearance;
  seeAllTextStatus?: TextStatus;
}

export const PopularCategoryAdsList = memo(function PopularCategoryAdsList({
  feedSection: { hits, category, location, sectionTitle },
  seeAllTextAppearance = "hint",
  seeAllTextStatus = "basic",
}: PopularCategoryAdsListProps) {
  const search = useSearchAnew();
  // The link reads the same in every section, so its accessibility label is built with the
  // section's title. A card without an external ID is keyed by its position in the row.
  return (
    <View style={styles.section} {...addTestID("feedSection")}>
      <View style={styles.header} {...addTestID("popularCategoryTitle")}>
        <Text category="h5" role="heading" numberOfLines={1} style={styles.title}>
          {sectionTitle}
        </Text>
        <Touchable
          accessibilityLabel={withSubject(_("See all"), sectionTitle)}
          onPress={() => search({ location, category })}
          hitSlop={Dimensions.secondarySpacing}
        >
          <Text category="s2" appearance={seeAllTextAppearance} status={seeAllTextStatus}>
            {_("See all")}
          </Text>
        </Touchable>
      </View>
      <CardRow
        items={hits}
        cardWidth={useAdCardWidth()}
        keyOf={({ externalID }, index) => externalID ?? String(index)}
        renderCard={(ad) => <FeedCard ad={ad} />}
      />
    </View>
  );
});

export function PopularCategoryAdsListPlaceholder() {
  // Built while rendering, because the colour comes from the current theme.
  const block = {
    backgroundColor: useTheme()["background-basic-color-3"],
    borderRadius: Dimensions.borderRadius,
  };
  // Reports itself as busy to assistive technology. The two strings stand in for ads and serve
  // only as keys; the cards are drawn without an ad.
  return (
    <View aria-busy style={styles.section} {...addTestID("feedPlaceholder")}>
      <View style={styles.header}>
        <View style={[styles.titleBlock, block]} />
        <View style={[styles.linkBlock, block]} />
      </View>
      <CardRow
        items={["first", "second"]}
        cardWidth={useAdCardWidth()}
        keyOf={String}
        renderCard={() => <MediumVerticalCardListItem />}
      />
    </View>
  );
}

/**
 * The header's minHeight equals the height of titleBlock, 30, so the placeholder's header is no
 * lower than that of a real section.
 */
const styles = StyleSheet.create({
  section: { marginBottom: Dimensions.sectionSpacing, gap: Dimensions.ternarySpacing },
  header: {
    minHeight: 30,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: Dimensions.secondarySpacing,
    paddingHorizontal: Dimensions.primarySpacing,
  },
  title: { flex: 1 },
  titleBlock: { width: 150, height: 30 },
  linkBlock: { width: 40, height: 18 },
});
