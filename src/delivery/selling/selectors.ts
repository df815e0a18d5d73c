import isEqual from "fast-deep-equal";
import { createSelector } from "reselect";
import { createResourceSelector, ResourceActionStatus } from "src/api";
import { EMPTY_ARRAY, Resource, type RootState } from "src/core";
import { type DeliveryOrder, DeliveryOrderState, type SellingDeliveryListing } from "src/domain";
import type { DeliveryOrderInfo } from "../types";

export const SELLING_LISTS = {
  [DeliveryOrderState.ACTIVE]: Resource.ACTIVE_SELLING_DELIVERY_ORDERS,
  [DeliveryOrderState.ARCHIVED]: Resource.ARCHIVED_SELLING_DELIVERY_ORDERS,
} as const;

const mapSellingDeliveryOrderToOrderInfo = (
  listing: SellingDeliveryListing,
  state: DeliveryOrderState,
): DeliveryOrderInfo => ({
  id: listing.id,
  adExternalID: listing.externalID,
  state,
  date: listing.createdAt,
  image: listing.coverPhoto,
  title: listing.title,
  price: listing.extraFields.price,
  deliveryOffersCount: listing.deliveryOffersCount,
  deliveryType: listing.deliveryType,
});

const latestFirst = (first: DeliveryOrderInfo, second: DeliveryOrderInfo) => second.date - first.date;

const createRowsSelector = (state: DeliveryOrderState) =>
  createSelector(
    [createResourceSelector(SELLING_LISTS[state])],
    (listings): readonly DeliveryOrderInfo[] =>
      listings?.map((listing) => mapSellingDeliveryOrderToOrderInfo(listing, state)).sort(latestFirst) ??
      EMPTY_ARRAY,
  );

/** The seller's ads that have orders, for each of the two lists. */
export const selectSellingRows = {
  [DeliveryOrderState.ACTIVE]: createRowsSelector(DeliveryOrderState.ACTIVE),
  [DeliveryOrderState.ARCHIVED]: createRowsSelector(DeliveryOrderState.ARCHIVED),
};

export const selectSellingDeliveryOrdersDetails = createResourceSelector(
  Resource.SELLING_DELIVERY_ORDER_DETAILS,
);

/** After a failed load the slice still holds the ad before, whose buyers must not show under this one. */
export const selectOrdersOfAd = createSelector(
  [selectSellingDeliveryOrdersDetails, (_state: RootState, adExternalID: string) => adExternalID],
  (orders, adExternalID): readonly DeliveryOrder[] =>
    orders?.filter(({ ad }) => ad.externalID === adExternalID) ?? EMPTY_ARRAY,
);

/** Nobody can say yet what was ordered, also while the slice holds the orders of the ad before. */
export function selectAreOrdersOfAdAwaited(
  { sellingDeliveryOrderDetails: { data, fetch } }: RootState,
  adExternalID: string,
  status: DeliveryOrderState,
): boolean {
  const isAnswered = data !== null && isEqual(fetch.pages?.[0], { adExternalID, status });
  return !isAnswered && fetch.status !== ResourceActionStatus.FAILED;
}
