import type { ValueOf } from "./valueOf";

export const AddressRole = {
  ALLOW_DELIVERY: "allows_delivery",
} as const;
export type AddressRole = ValueOf<typeof AddressRole>;

export const LocationRole = {
  ALLOW_DELIVERY: "allows_delivery",
} as const;
export type LocationRole = ValueOf<typeof LocationRole>;

/** Roles that the backend keeps of a user; the identity realm has its own: see RealmRoles. */
export const UserRole = {
  ALLOWS_DELIVERY: "allows_delivery",
} as const;
export type UserRole = ValueOf<typeof UserRole>;

export const DeliveryOrderStatus = {
  NEW: "new",
  VERIFIED: "verified",
  ACCEPTED: "accepted",
  OUT_FOR_DELIVERY: "out_for_delivery",
  DELIVERED: "delivered",
  PAYMENT_EN_ROUTE: "payment_en_route",
  PAYMENT_DELIVERED: "payment_delivered",
  RETURN_EN_ROUTE: "return_en_route",
  RETURNED: "returned",
  NOT_VERIFIED: "not_verified",
  CLOSED_BY_ADMIN: "closed_by_admin",
  EXPIRED: "expired",
  CANCELED_BY_BUYER: "canceled_by_buyer",
  CANCELED_BY_SELLER: "canceled_by_seller",
  REJECTED: "rejected",
  AWAIT_PICKUP: "await_pickup",
} as const;
export type DeliveryOrderStatus = ValueOf<typeof DeliveryOrderStatus>;

/** The side that acts on an order. */
export enum DeliveryOrderActor {
  SELLER = 0,
  BUYER = 1,
}

/** The two lists of delivery orders. */
export const DeliveryOrderState = {
  ACTIVE: "active",
  ARCHIVED: "archived",
} as const;
export type DeliveryOrderState = ValueOf<typeof DeliveryOrderState>;

/** Whether the seller sends the item or the edition's delivery provider carries it. */
export const DeliveryServiceType = {
  SELF_DELIVERY: "SELF_DELIVERY",
  SERVICE_DELIVERY: "SERVICE_DELIVERY",
} as const;
export type DeliveryServiceType = ValueOf<typeof DeliveryServiceType>;

export const DeliveryProvider = {
  MMO: "mmo",
  OPEX: "opex",
  SELF_DELIVERY: "self-delivery",
  KIVO_DELIVERY: "kivo-delivery",
} as const;
export type DeliveryProvider = ValueOf<typeof DeliveryProvider>;
