import { _, PackageSelectionReason } from "src/core";
import { MainRoutes, useRouteParams } from "src/navigation";
import { ApplyLimitsBanner } from "src/posting";
import { AdLimitsFooter } from "../components/choice/footers";
import { useChooseAndApplyPackages } from "../components/choice/hooks";
import { ApplyPackagesList } from "../components/choice/packageLists";
import { AFTER_POSTING_PARAMETERS, OneWayFrame } from "../components/choice/screenFrames";

export default function ApplyLimitPackagesScreen() {
  const { ad } = useRouteParams(MainRoutes.APPLY_LIMIT_PACKAGES);
  const choice = useChooseAndApplyPackages(ad, PackageSelectionReason.LIMITED, AFTER_POSTING_PARAMETERS);
  return (
    <OneWayFrame
      title={_("Apply option to post your ad")}
      footer={<AdLimitsFooter ad={ad} submitText={_("Apply")} onSubmit={choice.onSubmit} />}
    >
      <ApplyLimitsBanner />
      <ApplyPackagesList {...choice} ad={ad} trackingParams={AFTER_POSTING_PARAMETERS} />
    </OneWayFrame>
  );
}
