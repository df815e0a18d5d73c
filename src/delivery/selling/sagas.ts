import { createKordaFetchResourceSaga, loadResource, ResourceFetchReason } from "src/api";
import type { AppSettings } from "src/api/settings";
import { _, Resource, SagaContextKeys, watchLatest } from "src/core";
import { DeliveryOrderState, DeliveryOrderStatus, transformSellingDeliveryOrders } from "src/domain";
import { alerts } from "src/platform/alerts";
import { call, getContext, type SagaGenerator } from "typed-redux-saga";
import {
  ActiveSellingDeliveryOrdersAction,
  ArchivedSellingDeliveryOrdersAction,
  SellingDeliveryOrdersDetailsActions,
} from "./reducer";

const fetchActiveSellingDeliveryOrders = createKordaFetchResourceSaga(
  Resource.ACTIVE_SELLING_DELIVERY_ORDERS,
  ActiveSellingDeliveryOrdersAction,
  { transformer: transformSellingDeliveryOrders },
);

const fetchArchivedSellingDeliveryOrders = createKordaFetchResourceSaga(
  Resource.ARCHIVED_SELLING_DELIVERY_ORDERS,
  ArchivedSellingDeliveryOrdersAction,
  { transformer: transformSellingDeliveryOrders },
);

export const fetchSellingDeliveryOrdersDetails = createKordaFetchResourceSaga(
  Resource.SELLING_DELIVERY_ORDER_DETAILS,
  SellingDeliveryOrdersDetailsActions,
);

export function* activeSellingDeliveryOrdersSaga(): SagaGenerator<void> {
  yield* watchLatest(ActiveSellingDeliveryOrdersAction.FETCH, fetchActiveSellingDeliveryOrders);
}

export function* archivedSellingDeliveryOrdersSaga(): SagaGenerator<void> {
  yield* watchLatest(ArchivedSellingDeliveryOrdersAction.FETCH, fetchArchivedSellingDeliveryOrders);
}

export function* sellingDeliveryOrdersDetailsSaga(): SagaGenerator<void> {
  yield* watchLatest(SellingDeliveryOrdersDetailsActions.FETCH, fetchSellingDeliveryOrdersDetails);
}

const IN_PROGRESS: readonly DeliveryOrderStatus[] = [
  DeliveryOrderStatus.VERIFIED,
  DeliveryOrderStatus.AWAIT_PICKUP,
  DeliveryOrderStatus.OUT_FOR_DELIVERY,
  DeliveryOrderStatus.DELIVERED,
  DeliveryOrderStatus.PAYMENT_EN_ROUTE,
  DeliveryOrderStatus.PAYMENT_DELIVERED,
  DeliveryOrderStatus.RETURN_EN_ROUTE,
];

/** Answers true, after an alert, when the caller must stop: a delivery of the ad is under way, or nobody can tell. */
export function* checkDeliveryInProgress(
  adExternalID: string,
  title: string,
  message: string,
): SagaGenerator<boolean> {
  const { isDeliveryEnabled } = yield* getContext<AppSettings>(SagaContextKeys.SETTINGS);
  if (!isDeliveryEnabled) {
    return false;
  }
  // The worker's own answer counts: the slice may hold another ad's orders by then.
  const orders = yield* call(
    fetchSellingDeliveryOrdersDetails,
    loadResource(Resource.SELLING_DELIVERY_ORDER_DETAILS, ResourceFetchReason.BACKGROUND_REFRESH, {
      adExternalID,
      status: DeliveryOrderState.ACTIVE,
    }),
  );
  if (!orders) {
    alerts.alert(title, _("We are facing some trouble right now, please try again later."));
    return true;
  }
  const isUnderWay = orders.some(
    ({ ad, status }) => ad.externalID === adExternalID && IN_PROGRESS.includes(status),
  );
  if (isUnderWay) {
    alerts.alert(title, message);
  }
  return isUnderWay;
}
