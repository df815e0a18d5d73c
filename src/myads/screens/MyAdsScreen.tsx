/*
 * Lays out the tab of the user's own ads: the header, the filters, a discount banner if business
 * packages may be offered, the free text searched for and then the list. The parts get no ads or
 * filters from here.
 */
import { useShowBuyBusinessPackages } from "src/account";
import { EMPTY_ARRAY } from "src/core";
import { BottomTabScreen } from "src/generic";
import { DiscountBanner } from "src/packages";
import { PageSection, PageType } from "src/tracking";
import { MyAdsHeader } from "../components/titledHeaders";
import { FiltersListHeader, FreeTextPreview } from "../filters/FiltersListHeader";
import { MyAdsList } from "../list/MyAdsList";

/**
 * Tells tracking where the banner stood; kept outside the component, so its identity stays the
 * same between renders.
 */
const bannerPlace = { page_type: PageType.MY_LISTINGS, page_section: PageSection.HEADER };

export default function MyAdsScreen() {
  return (
    <BottomTabScreen header={<MyAdsHeader />} edges={EMPTY_ARRAY}>
      <FiltersListHeader />
      {useShowBuyBusinessPackages() && <DiscountBanner trackingParameters={bannerPlace} />}
      <FreeTextPreview />
      <MyAdsList />
    </BottomTabScreen>
  );
}
