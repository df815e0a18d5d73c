import { _, PackageSelectionReason } from "src/core";
import { AdUtils } from "src/domain";
import { MainRoutes, useRouteParams } from "src/navigation";
import { SellFasterFooter } from "../components/choice/footers";
import { SELL_FASTER_PARAMETERS, useChooseAndApplyPackages } from "../components/choice/hooks";
import { ApplyPackagesList } from "../components/choice/packageLists";
import { SellFasterFrame, useCanBoostWhileFeatured } from "../components/choice/screenFrames";

export default function AdApplyPackagesScreen() {
  const { ad } = useRouteParams(MainRoutes.AD_APPLY_PACKAGES);
  const choice = useChooseAndApplyPackages(ad, PackageSelectionReason.UPGRADE, SELL_FASTER_PARAMETERS);
  const costsCredits = useCanBoostWhileFeatured(ad) && AdUtils.isFeaturedAd(ad);
  return (
    <SellFasterFrame
      title={_("Apply upsell option on your ad")}
      footer={<SellFasterFooter {...choice} submitButtonText={_("Apply")} />}
    >
      <ApplyPackagesList
        {...choice}
        ad={ad}
        trackingParams={SELL_FASTER_PARAMETERS}
        isBTTEnabledForFeaturedAds={costsCredits}
      />
    </SellFasterFrame>
  );
}
