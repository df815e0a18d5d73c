import type { DeliveryOrderState, DeliveryOrderStatus, DeliveryServiceType } from "src/domain";
import type { DeliveryOrder } from "../store/index.ts";

export type Side = "seller" | "buyer";

type Steps = Partial<Record<DeliveryOrderStatus, Partial<Record<Side, readonly string[]>>>>;

const EITHER_CANCELS = { seller: ["canceled_by_seller"], buyer: ["canceled_by_buyer"] };

const COMMON_STEPS: Steps = {
  new: { seller: ["accepted", "rejected"], buyer: ["canceled_by_buyer"] },
  verified: EITHER_CANCELS,
  await_pickup: { seller: ["canceled_by_seller"] },
};

/** What each side may turn an order into, by its status now. Every other move is the delivery company's. */
const STEPS: Record<DeliveryServiceType, Steps> = {
  SERVICE_DELIVERY: { ...COMMON_STEPS, accepted: EITHER_CANCELS },
  SELF_DELIVERY: {
    ...COMMON_STEPS,
    accepted: { seller: ["out_for_delivery", "rejected"], buyer: ["delivered"] },
    out_for_delivery: { buyer: ["delivered"] },
  },
};

export const mayStep = (order: DeliveryOrder, side: Side, status: string): status is DeliveryOrderStatus =>
  STEPS[order.deliveryType][order.status]?.[side]?.includes(status) ?? false;

const CLOSED: readonly DeliveryOrderStatus[] = [
  "payment_delivered",
  "returned",
  "not_verified",
  "closed_by_admin",
  "expired",
  "canceled_by_buyer",
  "canceled_by_seller",
  "rejected",
];

/** A seller who delivers is paid at the door, so nothing follows the delivery. */
export const stateOf = ({ status, deliveryType }: DeliveryOrder): DeliveryOrderState =>
  CLOSED.includes(status) || (status === "delivered" && deliveryType === "SELF_DELIVERY")
    ? "archived"
    : "active";
