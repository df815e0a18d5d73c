import { createSelector } from "reselect";
import { ResourceActionStatus } from "src/api";
import type { RootState } from "src/core";

const selectEntries = (state: RootState) => state.packagesCart.cart;

/** Sorted by offer, so that an entry keeps its place when its quantity changes. */
export const selectCart = createSelector([selectEntries], (cart) =>
  [...cart].sort((first, second) => (first.packageOfferID < second.packageOfferID ? -1 : 1)),
);

export const selectCartProductIds = createSelector([selectEntries], (cart) =>
  cart.map(({ packageOfferID }) => packageOfferID),
);

export const selectCartOrderExternalID = (state: RootState) => state.packagesCart.orderExternalID;

export const selectIsCreatingOrder = (state: RootState) =>
  state.packagesCart.orderCreationStatus === ResourceActionStatus.LOADING;

/** What the user is asked to pay. */
export const selectTotalDiscountPrice = createSelector([selectEntries], (cart) =>
  cart.reduce((sum, { quantity = 0, price, discountPrice }) => sum + quantity * (discountPrice || price), 0),
);

/** At list prices. */
export const selectTotalPrice = createSelector([selectEntries], (cart) =>
  cart.reduce((sum, { quantity, price }) => sum + (quantity || 1) * price, 0),
);
