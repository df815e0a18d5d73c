import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { useIsResourceCreationInLoadingState } from "src/api";
import { _, Resource } from "src/core";
import {
  DeliveryOrderActor,
  type DeliveryOrderState,
  DeliveryOrderStatus,
  DeliveryServiceType,
} from "src/domain";
import { markAsArabic, useSubject } from "src/kit";
import { alerts } from "src/platform/alerts";
import type { BuyerOrderInfo, OrderChange } from "../types";
import { changeDeliveryOffer } from "./actions";

export type ChangedOrder = Omit<OrderChange, "actionStatus">;

export function useSendOrderAction(): (change: OrderChange) => void {
  const dispatch = useDispatch();
  return useCallback(
    (change) => {
      dispatch(changeDeliveryOffer(change));
    },
    [dispatch],
  );
}

/** While the backend works on a change, no order offers another. */
export const useIsChangingOrder = () => useIsResourceCreationInLoadingState(Resource.OFFER_ACTION);

/** Asks before it sends the change, and says of which order. */
function useFinalizeOrderAction({
  title,
  description,
  dismissal = _("Cancel"),
  ...change
}: OrderChange & { title: string; description?: string; dismissal?: string }) {
  const send = useSendOrderAction();
  const subject = markAsArabic(useSubject() ?? "");
  return () =>
    alerts.alert(title, [subject, description].filter(Boolean).join("\n"), [
      { text: dismissal, style: "cancel" },
      { text: _("Confirm"), onPress: () => send(change) },
    ]);
}

export const useAcceptOrder = (order: ChangedOrder) =>
  useFinalizeOrderAction({
    ...order,
    actionStatus: DeliveryOrderStatus.ACCEPTED,
    title: _("You are about to confirm this order."),
    description: _("Our team will inform you about the delivery time."),
  });

export const useDeclineOrder = (order: ChangedOrder) =>
  useFinalizeOrderAction({
    ...order,
    actionStatus: DeliveryOrderStatus.REJECTED,
    title: _("You are about to decline this order."),
  });

export const useCancelOrderBySeller = (order: Omit<ChangedOrder, "actor">) =>
  useFinalizeOrderAction({
    ...order,
    actor: DeliveryOrderActor.SELLER,
    actionStatus: DeliveryOrderStatus.CANCELED_BY_SELLER,
    title: _("You are about to cancel this order."),
    // "Cancel" would say both.
    dismissal: _("Keep order"),
  });

const useCancelOrderByBuyer = (orderID: number, state: DeliveryOrderState) =>
  useFinalizeOrderAction({
    orderID,
    state,
    actor: DeliveryOrderActor.BUYER,
    actionStatus: DeliveryOrderStatus.CANCELED_BY_BUYER,
    title: _("You are about to cancel this order."),
    // "Cancel" would say both.
    dismissal: _("Keep order"),
  });

interface BuyerAction {
  label: string;
  /** Missing where the action is closed. */
  onPress?: () => void;
  disabledActionText?: string;
}

/** The one thing that a buyer may do with an order; null once it is closed. */
export function useDeliveryOrderActions({
  id: orderID,
  state,
  status,
  deliveryType,
}: BuyerOrderInfo): BuyerAction | null {
  const send = useSendOrderAction();
  const cancel = { label: _("Cancel order"), onPress: useCancelOrderByBuyer(orderID, state) };
  const tooLate = {
    label: cancel.label,
    disabledActionText: _("Cancel is no longer available for this order."),
  };
  const markDelivered = {
    label: _("Mark as delivered"),
    onPress: () =>
      send({ orderID, state, actionStatus: DeliveryOrderStatus.DELIVERED, actor: DeliveryOrderActor.BUYER }),
  };
  const isByService = deliveryType === DeliveryServiceType.SERVICE_DELIVERY;
  switch (status) {
    case DeliveryOrderStatus.NEW:
    case DeliveryOrderStatus.VERIFIED:
      return cancel;
    case DeliveryOrderStatus.ACCEPTED:
      return isByService ? cancel : markDelivered;
    case DeliveryOrderStatus.OUT_FOR_DELIVERY:
      return isByService ? tooLate : markDelivered;
    case DeliveryOrderStatus.AWAIT_PICKUP:
    case DeliveryOrderStatus.DELIVERED:
    case DeliveryOrderStatus.PAYMENT_EN_ROUTE:
    case DeliveryOrderStatus.RETURN_EN_ROUTE:
      return tooLate;
    default:
      return null;
  }
}
