import { _ } from "src/core";
import { Screen } from "src/generic";
import { DeliveryOrdersTabView } from "../components/orders/DeliveryOrdersTabView";
import {
  ActiveSellingDeliveryOrdersTab,
  ArchivedSellingDeliveryOrdersTab,
} from "../components/orders/sellerTabs";
import { DeliveryOrdersListHeader } from "../components/titledHeaders";

export default function SellingDeliveryOrdersContainerScreen() {
  return (
    <Screen header={<DeliveryOrdersListHeader title={_("Selling Orders")} />}>
      <DeliveryOrdersTabView
        activeTab={<ActiveSellingDeliveryOrdersTab />}
        archivedTab={<ArchivedSellingDeliveryOrdersTab />}
      />
    </Screen>
  );
}
