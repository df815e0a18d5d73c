import { actionsOfResource } from "src/api";
import { Resource } from "src/core";
import type { OrderChange } from "../types";

export const DeliveryOfferActions = {
  ...actionsOfResource(Resource.OFFER_ACTION),
  CHANGE_DELIVERY_OFFER: "OFFERACTION/CHANGE_DELIVERY_OFFER",
} as const;

export const changeDeliveryOffer = (change: OrderChange) => ({
  type: DeliveryOfferActions.CHANGE_DELIVERY_OFFER,
  ...change,
});
