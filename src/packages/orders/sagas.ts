import isEqual from "fast-deep-equal";
import { createKordaFetchResourceSaga, loadResource, ResourceFetchReason, resetResource } from "src/api";
import { Resource, select } from "src/core";
import { type Order, ProductStatus } from "src/domain";
import { selectUserExternalID } from "src/session";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { OrdersActions } from "../actions";

export const fetchOrdersSaga = createKordaFetchResourceSaga(Resource.ORDERS, OrdersActions, {
  answersWhenOvertaken: true,
});

/**
 * Loads the active purchases, all or those that fit one ad, behind the list of an earlier load of the same. Any other
 * list goes at once: a tab's expired purchases must not be offered for an ad. Null when that failed.
 */
export function* refreshActiveOrders(adExternalID?: string): SagaGenerator<readonly Order[] | null> {
  const userExternalID = yield* select(selectUserExternalID);
  const params = { userExternalID, status: ProductStatus.ACTIVE, ...(adExternalID && { adExternalID }) };
  if (!isEqual(yield* select((state) => state.orders.fetch.params), params)) {
    yield* put(resetResource(Resource.ORDERS));
  }
  return yield* call(
    fetchOrdersSaga,
    loadResource(Resource.ORDERS, ResourceFetchReason.BACKGROUND_REFRESH, params),
  );
}

function* ordersLoader(status: ProductStatus): SagaGenerator<void> {
  const userExternalID = yield* select(selectUserExternalID);
  if (userExternalID) {
    const params = { userExternalID, status, bundleProductPurchases: false };
    yield* call(
      fetchOrdersSaga,
      loadResource(Resource.ORDERS, ResourceFetchReason.FULL_FOREGROUND_REFRESH, params),
    );
  }
}

export const loadActiveOrders = () => ordersLoader(ProductStatus.ACTIVE);
export const loadScheduledOrders = () => ordersLoader(ProductStatus.SCHEDULED);
export const loadExpiredOrders = () => ordersLoader(ProductStatus.EXPIRED);
