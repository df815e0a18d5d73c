import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import {
  type DeliveryOrder,
  DeliveryOrderActor,
  DeliveryOrderState,
  DeliveryOrderStatus,
  DeliveryServiceType,
} from "src/domain";
import { Button, type ButtonProps } from "src/kit";
import { Dimensions } from "src/theme";
import {
  type ChangedOrder,
  useAcceptOrder,
  useCancelOrderBySeller,
  useDeclineOrder,
  useIsChangingOrder,
  useSendOrderAction,
} from "../../orderActions";

const OrderButton = (props: ButtonProps) => (
  <Button {...props} size="large" disabled={useIsChangingOrder()} style={styles.button} />
);

const DeclineButton = ({ label, order }: { label: string; order: ChangedOrder }) => (
  <OrderButton {...addTestID("declineButton")} appearance="outline" onPress={useDeclineOrder(order)}>
    {label}
  </OrderButton>
);

const AcceptAndDeclineButtons = (order: ChangedOrder) => (
  <View style={styles.buttons}>
    <OrderButton {...addTestID("acceptButton")} onPress={useAcceptOrder(order)}>
      {_("Accept")}
    </OrderButton>
    <DeclineButton label={_("Decline")} order={order} />
  </View>
);

/** A seller who takes an accepted self-delivery back declines it. */
function SelfDeliveryButtons(order: ChangedOrder) {
  const send = useSendOrderAction();
  return (
    <View style={styles.buttons}>
      <DeclineButton label={_("Cancel order")} order={order} />
      <OrderButton
        {...addTestID("outForDeliveryButton")}
        onPress={() => send({ ...order, actionStatus: DeliveryOrderStatus.OUT_FOR_DELIVERY })}
      >
        {_("Out for delivery")}
      </OrderButton>
    </View>
  );
}

const CancelButton = (order: ChangedOrder) => (
  <OrderButton
    {...addTestID("cancelButton")}
    appearance="outline"
    status="danger"
    onPress={useCancelOrderBySeller(order)}
  >
    {_("Cancel order")}
  </OrderButton>
);

/** What the seller may do with an order. */
export function ActionButtons({
  order: { id, ad, status, deliveryType, cancellable },
}: {
  order: DeliveryOrder;
}) {
  const order = {
    orderID: id,
    adExternalID: ad.externalID,
    state: DeliveryOrderState.ACTIVE,
    actor: DeliveryOrderActor.SELLER,
  };
  if (status === DeliveryOrderStatus.NEW) {
    return <AcceptAndDeclineButtons {...order} />;
  }
  if (status === DeliveryOrderStatus.ACCEPTED && deliveryType === DeliveryServiceType.SELF_DELIVERY) {
    return <SelfDeliveryButtons {...order} />;
  }
  return cancellable ? <CancelButton {...order} /> : null;
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", flexWrap: "wrap", gap: Dimensions.ternarySpacing },
  button: { flexGrow: 1 },
});
