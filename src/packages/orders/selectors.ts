import { createSelector } from "reselect";
import { createResourceCreationErrorSelector, createResourceSelector, selectEnableProtool } from "src/api";
import { EMPTY_ARRAY, groupBy, Resource, type RootState } from "src/core";
import { computeQuotaData, PackageUtils } from "src/domain";
import { selectIsCreditBasedUser } from "src/session";

export const selectOrders = createResourceSelector(Resource.ORDERS, EMPTY_ARRAY);

export const selectOrderCreationError = createResourceCreationErrorSelector(Resource.ORDERS);

export const selectGroupedOrders = createSelector([selectOrders], (orders) =>
  groupBy(orders, (order) => PackageUtils.computePackageGroupKey(order.productPackageOffer)),
);

export const selectQuotaData = createSelector([selectGroupedOrders], computeQuotaData);

export function selectCanPostWithPackages(state: RootState): boolean {
  const { used, total } = selectQuotaData(state).limit;
  return total > used;
}

/** Credits take the place of packages. */
export const selectPaysWithCredits = (state: RootState): boolean =>
  selectEnableProtool(state) && selectIsCreditBasedUser(state);

/** The status of the purchases that the slice holds or waits for. */
export const selectListedOrderStatus = (state: RootState) => state.orders.fetch.params?.status;
