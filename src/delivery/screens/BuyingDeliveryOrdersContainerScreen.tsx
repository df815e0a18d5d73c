import { _ } from "src/core";
import { Screen } from "src/generic";
import { BuyerActiveDeliveryOrdersTab, BuyerArchivedDeliveryOrdersTab } from "../components/orders/buyerTabs";
import { DeliveryOrdersTabView } from "../components/orders/DeliveryOrdersTabView";
import { DeliveryOrdersListHeader } from "../components/titledHeaders";

export default function BuyingDeliveryOrdersContainerScreen() {
  return (
    <Screen header={<DeliveryOrdersListHeader title={_("Buying Orders")} />}>
      <DeliveryOrdersTabView
        activeTab={<BuyerActiveDeliveryOrdersTab />}
        archivedTab={<BuyerArchivedDeliveryOrdersTab />}
      />
    </Screen>
  );
}
