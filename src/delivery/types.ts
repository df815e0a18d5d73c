import type { Resource } from "src/core";
import type { AddressInformation, DeliveryConstraints, DeliveryOrder } from "src/domain";

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.ACTIVE_BUYER_DELIVERY_ORDERS]: {
      data: readonly DeliveryOrder[];
      params: { userExternalID: string };
    };
    [Resource.DELIVERY_CONSTRAINTS]: {
      data: DeliveryConstraints;
      params: { userExternalID: string | undefined };
    };
    [Resource.ADDRESS_INFORMATION]: { data: readonly AddressInformation[]; params: { externalID: string } };
  }
}
