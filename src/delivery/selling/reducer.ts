import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const { reducer: activeSellingDeliveryOrdersReducer, actions: ActiveSellingDeliveryOrdersAction } =
  createResourceReducer(Resource.ACTIVE_SELLING_DELIVERY_ORDERS);

export const { reducer: archivedSellingDeliveryOrdersReducer, actions: ArchivedSellingDeliveryOrdersAction } =
  createResourceReducer(Resource.ARCHIVED_SELLING_DELIVERY_ORDERS);

/** Holds the orders of the ad that was loaded last. */
export const { reducer: sellingDeliveryOrdersDetailsReducer, actions: SellingDeliveryOrdersDetailsActions } =
  createResourceReducer(Resource.SELLING_DELIVERY_ORDER_DETAILS);
