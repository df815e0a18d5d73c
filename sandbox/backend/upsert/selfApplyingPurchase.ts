import type { Purchase, User } from "../../store/index.ts";
import type { Desk } from "../desk.ts";
import { readOffer, statusOf } from "../offers.ts";
import { refuse } from "./validate.ts";

/** The purchase that promotes the user's next new ad of the category. One that can no longer do so stops the ad. */
export function findSelfApplyingPurchase(desk: Desk, user: User, categoryID: number): Purchase | undefined {
  const purchase = desk.store.purchases.find(
    ({ appliesItself, userExternalID, offerID }) =>
      appliesItself === true &&
      userExternalID === user.externalID &&
      desk.catalogue.categories.isWithin(categoryID, readOffer(desk, offerID)?.categoryID ?? ""),
  );
  if (purchase && purchase.usages >= purchase.usageLimit) {
    refuse("?", "Product has already been consumed");
  }
  if (purchase && statusOf(purchase) === "expired") {
    refuse("?", "Product purchase has expired");
  }
  return purchase;
}
