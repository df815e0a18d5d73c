import { memo, type ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID, useSelector } from "src/core";
import { AdExtraFieldsKeys, AdUtils, CategoryUtils, type LiteAd, type SearchParams } from "src/domain";
import { HorizontalFlatList } from "src/generic";
import { useTheme } from "src/kit";
import { CardListItemSize, SearchVerticalCardListItem, useAdCardWidth } from "src/listing";
import { useSearchAnew } from "src/navigation";
import { Dimensions } from "src/theme";
import { useLocalHiddenAds } from "../hidden";
import { useKept, useLastComplete } from "../page/memory";
import { Section, SectionExpandButton } from "../page/Section";
import { selectIsSearchingRelatedAds, selectRelatedAdsSections } from "./sections";

const PLACEHOLDERS = Array<null>(4).fill(null);

function cardSizeOf(ad: LiteAd | null): CardListItemSize {
  const category = AdUtils.getTopLevelCategory(ad);
  if (CategoryUtils.isOfPropertiesType(category) || CategoryUtils.isOfVehiclesType(category)) {
    return CardListItemSize.LARGE;
  }
  return CategoryUtils.isOfJobsType(category) ? CardListItemSize.SMALL : CardListItemSize.MEDIUM;
}

const RelatedAdCard = ({ ad }: { ad: LiteAd | null }) => (
  <SearchVerticalCardListItem ad={ad} size={cardSizeOf(ad)} />
);

const renderCard = ({ item }: { item: LiteAd | null }) => <RelatedAdCard ad={item} />;

interface RelatedAdsProps {
  title: string;
  /** Null stands for a card that is still to come. */
  ads: readonly (LiteAd | null)[];
  footer?: ReactElement;
  isFirst: boolean;
}

function RelatedAds({ title, ads, footer, isFirst }: RelatedAdsProps) {
  const backgroundColor = useTheme()["background-search-screen"];
  const place = useKept(title, 0);
  return (
    <View style={{ backgroundColor }} aria-busy={ads.includes(null)}>
      <Section title={title} {...addTestID("relatedAds")} style={!isFirst && styles.continued}>
        <HorizontalFlatList
          {...addTestID("relatedAdsCarousel")}
          data={ads}
          gap={Dimensions.primarySpacing}
          cellWidth={useAdCardWidth()}
          initialNumToRender={2}
          keyExtractor={(ad, index) => ad?.externalID ?? String(index)}
          // Android scrolls the cards to come to their start, and would leave the real ones there.
          place={ads.includes(null) ? undefined : place}
          renderItem={renderCard}
          ListFooterComponent={footer}
          ListFooterComponentStyle={styles.footer}
          style={styles.list}
          contentContainerStyle={styles.cards}
        />
      </Section>
    </View>
  );
}

const asksForNewCars = ({ category, extraFields }: SearchParams): boolean =>
  CategoryUtils.isOfCarsType(category) && extraFields?.[AdExtraFieldsKeys.CONDITION] !== undefined;

function titleOf(searchParams: SearchParams): string {
  if (asksForNewCars(searchParams)) {
    return _("New cars for similar price");
  }
  return CategoryUtils.isOfCarsType(searchParams.category) ? _("Similar cars") : _("Related ads");
}

/** The lists stay when a page further on searches for its own. */
const useRelatedAdsSections = (adExternalID: string) =>
  useLastComplete(
    "relatedAds",
    useSelector((state) => selectRelatedAdsSections(state, adExternalID)),
    (found) => found.length > 0,
  );

/** Where a search has found nothing, those at each return go unnoticed. */
const useIsFirstSearch = (adExternalID: string) =>
  useLastComplete(
    "relatedAdsSearch",
    useSelector((state) => selectIsSearchingRelatedAds(state, adExternalID)),
    (isSearching) => isSearching === false,
  );

/** Ads like this one. */
export const RelatedAdsSection = memo(function RelatedAdsSection({ adExternalID }: { adExternalID: string }) {
  const search = useSearchAnew();
  const hiddenAds = useLocalHiddenAds();
  const isSearching = useIsFirstSearch(adExternalID);
  const sections = useRelatedAdsSections(adExternalID);
  if (isSearching && sections.length === 0) {
    return <RelatedAds title={_("Related ads")} ads={PLACEHOLDERS} isFirst />;
  }
  return sections.map(({ ads, searchParams }, index) => (
    <RelatedAds
      key={titleOf(searchParams)}
      title={titleOf(searchParams)}
      ads={ads.filter(({ externalID }) => !hiddenAds.includes(externalID))}
      isFirst={index === 0}
      footer={
        asksForNewCars(searchParams) ? (
          <SectionExpandButton
            label={_("See all")}
            testID="seeAllDetails"
            onPress={() => search(searchParams)}
          />
        ) : undefined
      }
    />
  ));
});

const styles = StyleSheet.create({
  continued: { borderTopWidth: 0, paddingTop: 0 },
  list: { marginHorizontal: -Dimensions.primarySpacing },
  cards: { paddingStart: Dimensions.primarySpacing },
  footer: {
    justifyContent: "center",
    paddingEnd: Dimensions.sectionSpacing,
    paddingBottom: Dimensions.sectionSpacing,
  },
});
