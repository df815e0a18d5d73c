import { createSelector } from "reselect";
import { createResourceSelector } from "src/api";
import { EMPTY_ARRAY, Resource } from "src/core";
import { type DeliveryOrder, DeliveryOrderState } from "src/domain";
import type { BuyerOrderInfo } from "../types";

export const BUYING_LISTS = {
  [DeliveryOrderState.ACTIVE]: Resource.ACTIVE_BUYER_DELIVERY_ORDERS,
  [DeliveryOrderState.ARCHIVED]: Resource.ARCHIVED_BUYER_DELIVERY_ORDERS,
} as const;

const mapDeliveryOrderToInfo = (order: DeliveryOrder, state: DeliveryOrderState): BuyerOrderInfo => ({
  id: order.id,
  state,
  date: order.createdAt,
  image: order.ad.coverPhoto,
  title: order.ad.title,
  price: order.ad.extraFields.price,
  status: order.status,
  adExternalID: order.ad.externalID,
  deliveryType: order.deliveryType,
});

const createRowsSelector = (state: DeliveryOrderState) =>
  createSelector(
    [createResourceSelector(BUYING_LISTS[state])],
    (orders): readonly BuyerOrderInfo[] =>
      orders?.map((order) => mapDeliveryOrderToInfo(order, state)) ?? EMPTY_ARRAY,
  );

export const selectActiveBuyerDeliveryOrderInfo = createRowsSelector(DeliveryOrderState.ACTIVE);
export const selectArchivedBuyerDeliveryOrderInfo = createRowsSelector(DeliveryOrderState.ARCHIVED);
