import { _ } from "src/core";
import { AdUtils } from "src/domain";
import { MainRoutes, useRouteParams } from "src/navigation";
import { ContactSalesSection } from "../components/ContactSalesSection";
import { CurrencySelection } from "../components/CurrencySelection";
import { SellFasterFooter } from "../components/choice/footers";
import { SELL_FASTER_PARAMETERS, useChooseAndBuyPackages } from "../components/choice/hooks";
import { BuyPackagesList } from "../components/choice/packageLists";
import { BuyPackagesPlaceholders } from "../components/choice/placeholders";
import { SellFasterFrame, useCanBoostWhileFeatured } from "../components/choice/screenFrames";
import { useIsFetchingPackages } from "../offers";

export default function AdBuyPackagesScreen() {
  const { ad } = useRouteParams(MainRoutes.AD_BUY_PACKAGES);
  const choice = useChooseAndBuyPackages(ad, SELL_FASTER_PARAMETERS);
  const isFeatured = AdUtils.isVirtuallyFeaturedAd(ad);
  const canBoost = useCanBoostWhileFeatured(ad);
  const footer = (
    <SellFasterFooter
      {...choice}
      submitButtonText={_("Proceed to Pay")}
      shouldHideSubmitButton={isFeatured && !canBoost}
    />
  );
  return (
    <SellFasterFrame title={_("Buy upsell option for your ad")} footer={footer}>
      {useIsFetchingPackages() ? (
        <BuyPackagesPlaceholders />
      ) : (
        <>
          <CurrencySelection />
          <BuyPackagesList
            {...choice}
            ad={ad}
            trackingParams={SELL_FASTER_PARAMETERS}
            isBTTEnabledForFeaturedAds={isFeatured && canBoost}
          />
          <ContactSalesSection />
        </>
      )}
    </SellFasterFrame>
  );
}
