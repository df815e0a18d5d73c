import { _ } from "src/core";
import { Screen } from "src/generic";
import { useIsCreatingDeliveryRequest } from "../buying";
import { BuyerActiveDeliveryOrdersTab, BuyerArchivedDeliveryOrdersTab } from "../components/orders/buyerTabs";
import { DeliveryOrdersTabView } from "../components/orders/DeliveryOrdersTabView";
import { DeliveryOrdersListHeader } from "../components/titledHeaders";

export default function BuyingDeliveryOrdersContainerScreen() {
  const isOrdering = useIsCreatingDeliveryRequest();
  return (
    <Screen header={<DeliveryOrdersListHeader title={_("Buying Orders")} />}>
      <DeliveryOrdersTabView
        // Beneath the review of a new order, the list goes back to the active ones, where that order will be.
        key={String(isOrdering)}
        activeTab={<BuyerActiveDeliveryOrdersTab />}
        archivedTab={<BuyerArchivedDeliveryOrdersTab />}
      />
    </Screen>
  );
}
