import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import {
  type DeliveryOrder,
  DeliveryOrderActor,
  DeliveryOrderState,
  DeliveryOrderStatus,
  DeliveryServiceType,
} from "src/domain";
import { Button } from "src/kit";
import { Dimensions } from "src/theme";
import {
  type ChangedOrder,
  useAcceptOrder,
  useCancelOrderBySeller,
  useDeclineOrder,
  useSendOrderAction,
} from "../../orderActions";

const DeclineButton = ({ label, order }: { label: string; order: ChangedOrder }) => (
  <Button
    {...addTestID("declineButton")}
    size="large"
    appearance="outline"
    style={styles.button}
    onPress={useDeclineOrder(order)}
  >
    {label}
  </Button>
);

const AcceptAndDeclineButtons = (order: ChangedOrder) => (
  <View style={styles.buttons}>
    <Button {...addTestID("acceptButton")} size="large" style={styles.button} onPress={useAcceptOrder(order)}>
      {_("Accept")}
    </Button>
    <DeclineButton label={_("Decline")} order={order} />
  </View>
);

/** A seller who takes an accepted self-delivery back declines it. */
function SelfDeliveryButtons(order: ChangedOrder) {
  const send = useSendOrderAction();
  return (
    <View style={styles.buttons}>
      <DeclineButton label={_("Cancel order")} order={order} />
      <Button
        {...addTestID("outForDeliveryButton")}
        size="large"
        style={styles.button}
        onPress={() => send({ ...order, actionStatus: DeliveryOrderStatus.OUT_FOR_DELIVERY })}
      >
        {_("Out for delivery")}
      </Button>
    </View>
  );
}

const CancelButton = (order: ChangedOrder) => (
  <Button
    {...addTestID("cancelButton")}
    size="large"
    appearance="outline"
    status="danger"
    onPress={useCancelOrderBySeller(order)}
  >
    {_("Cancel order")}
  </Button>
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
