import { _ } from "src/core";
import { MainRoutes, useRouteParams } from "src/navigation";
import { PackageBoughtSuccessBanner } from "src/posting";
import { AdLimitsFooter } from "../components/choice/footers";
import { useChooseAndApplyPackages } from "../components/choice/hooks";
import { ApplyPackagesList } from "../components/choice/packageLists";
import { ApplyPackagesPlaceholders } from "../components/choice/placeholders";
import { AFTER_POSTING_PARAMETERS, OneWayFrame } from "../components/choice/screenFrames";
import { useIsLoadingOrders } from "../orders";

export default function ApplyPackagesAfterBuy() {
  const { ad, title, packageSelectionReason } = useRouteParams(MainRoutes.APPLY_PACKAGES_AFTER_BUY);
  const choice = useChooseAndApplyPackages(ad, packageSelectionReason, AFTER_POSTING_PARAMETERS);
  const isLoading = useIsLoadingOrders();
  // Nothing is spent that the placeholders still hide.
  const submit = () => isLoading || choice.onSubmit();
  return (
    <OneWayFrame title={title} footer={<AdLimitsFooter ad={ad} submitText={_("Apply")} onSubmit={submit} />}>
      <PackageBoughtSuccessBanner />
      {isLoading ? (
        <ApplyPackagesPlaceholders />
      ) : (
        <ApplyPackagesList
          {...choice}
          ad={ad}
          trackingParams={AFTER_POSTING_PARAMETERS}
          forceHideBusinessPackages
        />
      )}
    </OneWayFrame>
  );
}
