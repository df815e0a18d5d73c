import type { CreditsConsumptionAction, Resource } from "src/core";
import type { Ad, AdProductCreditCost } from "src/domain";
import type { MainRoutes } from "src/navigation/constants";

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.AD_PRODUCT_CREDIT_COSTS]: {
      data: readonly AdProductCreditCost[];
      params: { adExternalID: string };
    };
  }
}

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.CREDITS_CONSUMPTION]: { ad: Ad; action?: CreditsConsumptionAction };
  }
}
