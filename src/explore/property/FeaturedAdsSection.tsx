import { View } from "react-native";
import { useFresh } from "src/api/fresh";
import { _, addTestID, BRANDING, Resource, useSelector } from "src/core";
import type { LiteAd } from "src/domain";
import { LargeVerticalCardListItem, useAdCardWidth } from "src/listing/cards";
import { MainRoutes, useNavigateToSearchedAdDetails, useNavigation } from "src/navigation";
import { CardRow } from "../home/CardRow";
import {
  selectPropertyFeaturedAdsSearchParams,
  useFeaturedAds,
  useFeaturedEliteSettings,
} from "./featuredAds";
import { SectionHeader } from "./SectionHeader";

function FeaturedAdsList({ ads }: { ads: readonly LiteAd[] }) {
  // The cards have hearts.
  useFresh(Resource.FAVORITES);
  const open = useNavigateToSearchedAdDetails();
  return (
    <CardRow
      shouldScrollToStart
      items={ads}
      cardWidth={useAdCardWidth()}
      keyOf={({ id }) => String(id)}
      renderCard={(ad) => <LargeVerticalCardListItem ad={ad} onPress={() => open(ad)} />}
    />
  );
}

export function FeaturedAdsSection() {
  const navigation = useNavigation();
  const searchParams = useSelector(selectPropertyFeaturedAdsSearchParams);
  const ads = useFeaturedAds(searchParams);
  const options = useFeaturedEliteSettings(BRANDING.hitsPerPage);
  const goToPremiumAds = () =>
    navigation.navigate(MainRoutes.CUSTOM_SEARCHED_ADS, {
      searchParams,
      options,
      title: _("Premium Listings"),
    });
  return ads.length === 0 ? null : (
    <View {...addTestID("premiumListings")}>
      <SectionHeader title={_("Check our Premium Listings")} seeMore={goToPremiumAds} />
      <FeaturedAdsList ads={ads} />
    </View>
  );
}
