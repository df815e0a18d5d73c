import { BackHeader, Screen } from "src/generic";
import { MainRoutes, useRouteParams } from "src/navigation";
import { AdsPackageConsumptionList } from "../components/orders/AdsPackageConsumptionList";

export default function PackageAdsConsumptionScreen() {
  const { order } = useRouteParams(MainRoutes.AD_PACKAGE_CONSUMPTION_SCREEN);
  return (
    <Screen header={<BackHeader title={order.productPackageOffer.productPackage.name} />}>
      <AdsPackageConsumptionList productPurchaseID={order.id} />
    </Screen>
  );
}
