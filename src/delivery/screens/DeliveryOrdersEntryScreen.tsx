import { _, addTestID } from "src/core";
import { renderArrowRight, Screen, TinyDivider } from "src/generic";
import { ListItem } from "src/kit";
import {
  useNavigateToBuyingDeliveryDeliveryOffersList,
  useNavigateToSellingDeliveryOrdersList,
} from "src/navigation";
import { EventName, PageSection, PageType, useTrackedCallback } from "src/tracking";
import { DeliveryOrdersEntryHeader } from "../components/titledHeaders";

const parameters = { page_section: PageSection.BODY, page_type: PageType.MY_PROFILE };
const BUYING_CLICK = { event: EventName.USER_BUYING_DELIVERY_ORDERS_CLICK, parameters };
const SELLING_CLICK = { event: EventName.USER_SELLING_DELIVERY_ORDERS_CLICK, parameters };

export default function DeliveryOrdersEntryScreen() {
  const openBuying = useTrackedCallback(useNavigateToBuyingDeliveryDeliveryOffersList(), BUYING_CLICK);
  const openSelling = useTrackedCallback(useNavigateToSellingDeliveryOrdersList(), SELLING_CLICK);
  return (
    <Screen header={<DeliveryOrdersEntryHeader />}>
      <ListItem
        {...addTestID("buyingOrders")}
        appearance="large"
        title={_("Buying Orders")}
        description={_("See your active or archived buying orders")}
        accessoryRight={renderArrowRight}
        onPress={openBuying}
      />
      <TinyDivider />
      <ListItem
        {...addTestID("sellingOrders")}
        appearance="large"
        title={_("Selling Orders")}
        description={_("See your active or archived selling orders")}
        accessoryRight={renderArrowRight}
        onPress={openSelling}
      />
      <TinyDivider />
    </Screen>
  );
}
