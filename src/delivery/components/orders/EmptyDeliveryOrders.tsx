import { _, addTestID } from "src/core";
import { DeliveryOrderState } from "src/domain";
import { GraphicWithTitleAndMessage } from "src/generic";
import { Button } from "src/kit";
import { useNavigateToKnowMoreAboutDelivery } from "src/navigation";
import { Icons } from "src/theme";

interface EmptyMessage {
  title: string;
  description: string;
}

export const useEmptyOrdersMessage = (state: DeliveryOrderState): EmptyMessage => ({
  title:
    state === DeliveryOrderState.ACTIVE
      ? _("You don’t have any active orders!")
      : _("You don’t have any archived orders!"),
  description: _("Buy now any item that is eligible for delivery & receive it to your doorstep."),
});

export const useEmptySellingOrdersMessage = (state: DeliveryOrderState): EmptyMessage => ({
  ...useEmptyOrdersMessage(state),
  description: _("Sell now any item that is eligible for delivery & receive your money to your doorstep."),
});

export function EmptyDeliveryOrders({ title, description }: EmptyMessage) {
  const explain = useNavigateToKnowMoreAboutDelivery();
  return (
    <GraphicWithTitleAndMessage
      {...addTestID("emptyDeliveryOrdersLayout")}
      image={Icons.EMPTY_DELIVERY_ORDERS}
      title={title}
      message={description}
    >
      <Button onPress={() => explain()}>{_("Know more")}</Button>
    </GraphicWithTitleAndMessage>
  );
}
