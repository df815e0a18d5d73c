import { Screen } from "src/generic";
import { MainRoutes, useRouteParams } from "src/navigation";
import { PackageConsumptionError } from "src/posting";
import { useApplyPurchase } from "../components/choice/hooks";

export default function ApplyPackageErrorScreen() {
  const { ad, order, reason } = useRouteParams(MainRoutes.APPLY_PACKAGE_ERROR);
  const apply = useApplyPurchase(reason);
  return (
    <Screen>
      <PackageConsumptionError ad={ad} order={order} onRetry={() => apply(ad, order)} />
    </Screen>
  );
}
