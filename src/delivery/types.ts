import type { Resource } from "src/core";
import type { AddressInformation, DeliveryConstraints } from "src/domain";

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.DELIVERY_CONSTRAINTS]: {
      data: DeliveryConstraints;
      params: { userExternalID: string | undefined };
    };
    [Resource.ADDRESS_INFORMATION]: { data: readonly AddressInformation[]; params: { externalID: string } };
  }
}
