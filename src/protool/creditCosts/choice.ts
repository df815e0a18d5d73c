import { useReducer } from "react";
import { type AdProductCreditCost, CreditsUtils } from "src/domain";

/** At most one way to post the ad and one to promote it. */
export interface ProductChoice {
  limit?: AdProductCreditCost;
  promote?: AdProductCreditCost;
}

/** A second press takes a product back. Any change of the way to post drops the promotion. */
function toggleProduct(choice: ProductChoice, pressed: AdProductCreditCost): ProductChoice {
  const toggled = (chosen?: AdProductCreditCost) =>
    chosen?.externalID === pressed.externalID ? undefined : pressed;
  return CreditsUtils.isLimitAdProduct(pressed)
    ? { limit: toggled(choice.limit) }
    : { ...choice, promote: toggled(choice.promote) };
}

export const useToggleProduct = () => useReducer(toggleProduct, {});

/** An ad that waits to be posted is promoted only together with that, and not twice. */
export const mayAddPromotion = ({ limit }: ProductChoice): boolean =>
  limit !== undefined && !CreditsUtils.getPromoteProductFromBundle(limit.productBundle);

export const totalCreditsOf = (entries: readonly { credits: number }[]): number =>
  entries.reduce((sum, { credits }) => sum + credits, 0);
