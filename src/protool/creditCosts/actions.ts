import { actionsOfResource } from "src/api";
import { Resource } from "src/core";
import type { Ad, AdProductCreditCost } from "src/domain";

export const AdProductCreditCostsActions = {
  ...actionsOfResource(Resource.AD_PRODUCT_CREDIT_COSTS),
  CONSUME: "ADPRODUCTCREDITCOST/CONSUME",
} as const;

export const consumeCredits = (ad: Ad, adProductCreditCosts: readonly AdProductCreditCost[]) => ({
  type: AdProductCreditCostsActions.CONSUME,
  ad,
  adProductCreditCosts,
});
