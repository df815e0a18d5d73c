import { actionsOfResource, createResourceReducer } from "src/api";
import { Resource } from "src/core";
import { createListReducer } from "../createListReducer";

export const ActiveBuyerDeliveryOrdersAction = actionsOfResource(Resource.ACTIVE_BUYER_DELIVERY_ORDERS);
export const ActiveBuyerDeliveryOrdersReducer = createListReducer(Resource.ACTIVE_BUYER_DELIVERY_ORDERS);

export const { reducer: ArchivedBuyerDeliveryOrdersReducer, actions: ArchivedBuyerDeliveryOrdersAction } =
  createResourceReducer(Resource.ARCHIVED_BUYER_DELIVERY_ORDERS);
