import { _, PackageSelectionReason } from "src/core";
import { MainRoutes, useRouteParams } from "src/navigation";
import { ApplyPackagesList, useChooseAndApplyPackages } from "src/packages";
import { SellSuccessScreen } from "../components/SellSuccessScreen";
import { ON_SUCCESS_SCREEN } from "../constants";

export default function SellSuccessApplyPackagesScreen() {
  const { ad, referer } = useRouteParams(MainRoutes.SELL_SUCCESS_APPLY_PACKAGES);
  const { onSubmit, ...choice } = useChooseAndApplyPackages(
    ad,
    PackageSelectionReason.UPGRADE,
    ON_SUCCESS_SCREEN,
  );
  return (
    <SellSuccessScreen
      ad={ad}
      referer={referer}
      title={_("Apply upsell option on your ad")}
      submitButtonText={_("Apply")}
      submitButtonCallback={onSubmit}
    >
      <ApplyPackagesList {...choice} ad={ad} trackingParams={ON_SUCCESS_SCREEN} />
    </SellSuccessScreen>
  );
}
