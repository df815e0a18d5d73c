import { memo } from "react";
import { DeliveryOrderState } from "src/domain";
import { useNavigateToSellingDeliveryOrders } from "src/navigation";
import { useLoadSellingDeliveryOrders, useOrders } from "../../selling";
import type { DeliveryOrderInfo } from "../../types";
import { DeliveryOfferInfoCard, DeliveryOrderItemPlaceholder } from "./DeliveryOfferInfoCard";
import { EmptyDeliveryOrders, useEmptySellingOrdersMessage } from "./EmptyDeliveryOrders";
import { OrderCardsList } from "./OrderCardsList";

const SellingDeliveryOrderItem = memo(function SellingDeliveryOrderItem({
  orderInfo,
}: {
  orderInfo: DeliveryOrderInfo;
}) {
  const open = useNavigateToSellingDeliveryOrders();
  return (
    <DeliveryOfferInfoCard
      testID="sellingDeliveryOrderItem"
      orderInfo={orderInfo}
      onPress={() => open(orderInfo.title, orderInfo.adExternalID, orderInfo.state)}
    />
  );
});

const renderItem = ({ item }: { item: DeliveryOrderInfo | null }) =>
  item ? <SellingDeliveryOrderItem orderInfo={item} /> : <DeliveryOrderItemPlaceholder />;

function SellingDeliveryOrdersList({ state }: { state: DeliveryOrderState }) {
  const { orders, isRefreshing, hasFailed } = useOrders(state);
  return (
    <OrderCardsList
      testID={`sellingOrders-${state}`}
      data={orders}
      renderItem={renderItem}
      ListEmptyComponent={<EmptyDeliveryOrders {...useEmptySellingOrdersMessage(state)} />}
      hasFailed={hasFailed}
      isRefreshing={isRefreshing}
      onRefresh={useLoadSellingDeliveryOrders(state)}
    />
  );
}

export const ActiveSellingDeliveryOrdersTab = () => (
  <SellingDeliveryOrdersList state={DeliveryOrderState.ACTIVE} />
);

export const ArchivedSellingDeliveryOrdersTab = () => (
  <SellingDeliveryOrdersList state={DeliveryOrderState.ARCHIVED} />
);
