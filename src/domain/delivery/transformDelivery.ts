/*
 * Converts delivery data in both directions: documents read from the service pass through
 * localize, one by one, while a request to deliver is renamed field by field into the body that is
 * sent.
 */
import { localize } from "../localization";
import type {
  DeliveryOrder,
  DeliveryOrderDocument,
  DeliveryRequest,
  DeliveryRequestDTO,
  SellingDeliveryListing,
  SellingDeliveryListingDocument,
} from "../types";

export const transformSellingDeliveryOrders = (
  listings: readonly SellingDeliveryListingDocument[],
): SellingDeliveryListing[] => listings.map((listing) => localize(listing));

export const transformBuyingDeliveryOrder = (order: DeliveryOrderDocument): DeliveryOrder => localize(order);

export const transformBuyingDeliveryOrders = (orders: readonly DeliveryOrderDocument[]): DeliveryOrder[] =>
  orders.map(transformBuyingDeliveryOrder);

/**
 * Fields are copied without defaults or checks, so the caller must have completed the request
 * beforehand.
 */
export const RequestDeliveryUtils = {
  transformToDTO: (request: DeliveryRequest): DeliveryRequestDTO => ({
    delivery_address: request.addressID,
    name: request.name,
    phone_number: request.phone,
    alternative_phone: request.altPhone,
    notes: request.notes,
    delivery_type: request.deliveryType,
  }),
};
