import { memo, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useIsResourceInErrorState } from "src/api";
import { useFresh } from "src/api/fresh";
import { _, leftToRight, Resource, useSelector } from "src/core";
import { type DeliveryOrder, DeliveryOrderState, DeliveryServiceType } from "src/domain";
import { InfoCardContainer, LoadingWithText, TinyDivider } from "src/generic";
import { Subject } from "src/kit";
import { Dimensions } from "src/theme";
import { describeDestination } from "../../addresses";
import { selectAreOrdersOfAdAwaited, useLoadSellingOrders, useSellingOrders } from "../../selling";
import { StatusDetailsInfo, useDateFormat, useDeliveryStatusToColor } from "../../status";
import { RowEntry } from "../RowEntry";
import { ActionButtons } from "./ActionButtons";
import { EmptyDeliveryOrders, useEmptySellingOrdersMessage } from "./EmptyDeliveryOrders";
import { OrderCardsList } from "./OrderCardsList";

const { SELLING_DELIVERY_ORDER_DETAILS } = Resource;

function OrderDetailsInfo({ order }: { order: DeliveryOrder }) {
  const { buyer, deliveryAddress, deliveryType, createdAt, updatedAt } = order;
  const actionTime = useDateFormat(updatedAt);
  const destination = describeDestination(
    deliveryAddress,
    deliveryType === DeliveryServiceType.SERVICE_DELIVERY,
  );
  return (
    <>
      <RowEntry label={_("Buyer name")} value={buyer?.name ?? ""} testID="sellingDeliveryOrdersBuyerName" />
      <RowEntry label={_("Buyer location")} value={destination} testID="sellingDeliveryOrdersBuyerLocation" />
      {deliveryType === DeliveryServiceType.SELF_DELIVERY && buyer?.phoneNumber ? (
        <RowEntry
          label={_("Buyer phone")}
          value={leftToRight(buyer.phoneNumber)}
          testID="sellingDeliveryOrdersBuyerPhone"
        />
      ) : null}
      <RowEntry
        label={_("Order time")}
        value={useDateFormat(createdAt)}
        testID="sellingDeliveryOrdersOrderTime"
      />
      {actionTime ? (
        <RowEntry label={_("Action time")} value={actionTime} testID="sellingDeliveryOrdersActionTime" />
      ) : null}
    </>
  );
}

const SellingOrderItem = memo(function SellingOrderItem({ order }: { order: DeliveryOrder }) {
  const { borderColor } = useDeliveryStatusToColor(order);
  return (
    <InfoCardContainer testID="SellingOrderItem" borderStartColor={borderColor}>
      <View style={styles.card}>
        <OrderDetailsInfo order={order} />
        <TinyDivider />
        <StatusDetailsInfo status={order.status} deliveryType={order.deliveryType} />
        <Subject value={order.buyer?.name ?? ""}>
          <ActionButtons order={order} />
        </Subject>
      </View>
    </InfoCardContainer>
  );
});

const renderItem = ({ item }: { item: DeliveryOrder }) => <SellingOrderItem order={item} />;

/** The orders of one ad. */
export function SellingOrdersList({
  adExternalID,
  adStatus,
}: {
  adExternalID: string;
  adStatus: DeliveryOrderState;
}) {
  const orders = useSellingOrders(adExternalID);
  const isAwaited = useSelector((state) => selectAreOrdersOfAdAwaited(state, adExternalID, adStatus));
  const hasFailed = useIsResourceInErrorState(SELLING_DELIVERY_ORDER_DETAILS);
  const load = useLoadSellingOrders(adExternalID, adStatus);
  const emptyMessage = useEmptySellingOrdersMessage(DeliveryOrderState.ACTIVE);
  useEffect(load, [load]);
  useFresh(SELLING_DELIVERY_ORDER_DETAILS, { adExternalID, status: adStatus });
  if (isAwaited) {
    return <LoadingWithText text={_("Loading offers...")} />;
  }
  return (
    <OrderCardsList
      testID="sellingDeliveryOrdersDetailsList"
      data={orders}
      renderItem={renderItem}
      hasFailed={hasFailed}
      onRetry={load}
      ListEmptyComponent={<EmptyDeliveryOrders {...emptyMessage} />}
    />
  );
}

const styles = StyleSheet.create({
  card: { padding: Dimensions.secondarySpacing, gap: Dimensions.secondarySpacing },
});
