import { _ } from "src/core";
import { MainRoutes, useRouteParams } from "src/navigation";
import { AdLimitsBanner, useIsLoadingAdLimits, useLimitedAdMessages } from "src/posting";
import { CurrencySelection } from "../components/CurrencySelection";
import { AdLimitsFooter } from "../components/choice/footers";
import { useChooseAndBuyLimitPackages } from "../components/choice/hooks";
import { BuyPackagesList } from "../components/choice/packageLists";
import { BuyPackagesPlaceholders } from "../components/choice/placeholders";
import { OneWayFrame } from "../components/choice/screenFrames";
import { useIsFetchingPackages } from "../offers";

const NO_PARAMETERS = {};

export default function BuyLimitPackagesScreen() {
  const { ad } = useRouteParams(MainRoutes.BUY_LIMIT_PACKAGES);
  const choice = useChooseAndBuyLimitPackages(ad);
  const { title } = useLimitedAdMessages(ad);
  const isLoading = [useIsLoadingAdLimits(), useIsFetchingPackages()].includes(true);
  // Nothing is bought that the placeholders still hide.
  const submit = () => isLoading || choice.onSubmit();
  return (
    <OneWayFrame
      title={title}
      footer={<AdLimitsFooter ad={ad} submitText={_("Proceed to Pay")} onSubmit={submit} />}
    >
      <AdLimitsBanner ad={ad} />
      {isLoading ? (
        <BuyPackagesPlaceholders />
      ) : (
        <>
          <CurrencySelection />
          <BuyPackagesList {...choice} ad={ad} trackingParams={NO_PARAMETERS} />
        </>
      )}
    </OneWayFrame>
  );
}
