import type { Resource } from "src/core";
import type { AdProductCreditCost } from "src/domain";

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.AD_PRODUCT_CREDIT_COSTS]: {
      data: readonly AdProductCreditCost[];
      params: { adExternalID: string };
    };
  }
}
