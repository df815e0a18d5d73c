import { _, addTestID } from "src/core";
import { Screen } from "src/generic";
import { OptionList, type OptionRow } from "src/generic/rows";
import {
  useNavigateToBuyingDeliveryDeliveryOffersList,
  useNavigateToSellingDeliveryOrdersList,
} from "src/navigation";
import { createScreenTrackingEvent, EventName, PageType, useTrackedCallback } from "src/tracking";
import { DeliveryOrdersEntryHeader } from "../components/titledHeaders";

const buyingClick = createScreenTrackingEvent(
  PageType.MY_PROFILE,
  EventName.USER_BUYING_DELIVERY_ORDERS_CLICK,
);
const sellingClick = createScreenTrackingEvent(
  PageType.MY_PROFILE,
  EventName.USER_SELLING_DELIVERY_ORDERS_CLICK,
);

const useDeliveryOrdersEntryListData = (): OptionRow[] => [
  {
    ...addTestID("buyingOrders"),
    title: _("Buying Orders"),
    description: _("See your active or archived buying orders"),
    onPress: useTrackedCallback(useNavigateToBuyingDeliveryDeliveryOffersList(), buyingClick),
  },
  {
    ...addTestID("sellingOrders"),
    title: _("Selling Orders"),
    description: _("See your active or archived selling orders"),
    onPress: useTrackedCallback(useNavigateToSellingDeliveryOrdersList(), sellingClick),
  },
];

export default function DeliveryOrdersEntryScreen() {
  return (
    <Screen header={<DeliveryOrdersEntryHeader />}>
      <OptionList options={useDeliveryOrdersEntryListData()} />
    </Screen>
  );
}
