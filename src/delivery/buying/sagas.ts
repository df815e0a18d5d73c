import {
  API,
  type CreateResourceAction,
  createKordaFetchResourceSaga,
  loadResource,
  type ResourceCreation,
  ResourceFetchReason,
  selectAPI,
} from "src/api";
import { _, ErrorTracker, isLostConnection, Resource, select, watchLatest, watchLeading } from "src/core";
import { type DeliveryOrder, transformBuyingDeliveryOrder, transformBuyingDeliveryOrders } from "src/domain";
import { Toast } from "src/generic/toast";
import { followTopScreen, keepOnlyDeliveryListAction, navigationDispatch } from "src/navigation";
import { selectUserExternalID } from "src/session";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { ActiveBuyerDeliveryOrdersAction, ArchivedBuyerDeliveryOrdersAction } from "./reducer";
import { BUYING_LISTS } from "./selectors";

const fetchActiveBuyerDeliveryOrders = createKordaFetchResourceSaga(
  Resource.ACTIVE_BUYER_DELIVERY_ORDERS,
  ActiveBuyerDeliveryOrdersAction,
  { transformer: transformBuyingDeliveryOrders },
);

const fetchArchivedBuyerDeliveryOrders = createKordaFetchResourceSaga(
  Resource.ARCHIVED_BUYER_DELIVERY_ORDERS,
  ArchivedBuyerDeliveryOrdersAction,
  { transformer: transformBuyingDeliveryOrders },
);

type NewOrder = ResourceCreation<typeof Resource.ACTIVE_BUYER_DELIVERY_ORDERS>;

/** Answers the new order; or all of them, when its own answer got lost after the backend had taken it. */
function* placeOrder(
  data: NewOrder,
  userExternalID: string,
): SagaGenerator<DeliveryOrder | readonly DeliveryOrder[]> {
  try {
    const api = yield* selectAPI(API.KORDA);
    return transformBuyingDeliveryOrder(yield* call([api, api.requestDelivery], data));
  } catch (error) {
    if (!isLostConnection(error)) {
      throw error;
    }
    const { BACKGROUND_REFRESH } = ResourceFetchReason;
    const orders = yield* call(
      fetchActiveBuyerDeliveryOrders,
      loadResource(Resource.ACTIVE_BUYER_DELIVERY_ORDERS, BACKGROUND_REFRESH, { userExternalID }),
    );
    if (orders?.some(({ ad }) => ad.externalID === data.adExternalID)) {
      return orders;
    }
    throw error;
  }
}

function* createActiveBuyerDeliveryOrder({ data }: CreateResourceAction<NewOrder>): SagaGenerator<void> {
  const buyer = (yield* select(selectUserExternalID)) ?? "";
  const isReviewOpen = followTopScreen();
  try {
    const placed = yield* placeOrder(data, buyer);
    if ((yield* select(selectUserExternalID)) !== buyer) {
      return;
    }
    yield* put({ type: ActiveBuyerDeliveryOrdersAction.INSERT, data: placed });
    if (isReviewOpen()) {
      navigationDispatch(keepOnlyDeliveryListAction);
    } else {
      Toast.show({ type: "success", text2: _("Your order has been placed successfully") });
    }
  } catch (error) {
    yield* put({ type: ActiveBuyerDeliveryOrdersAction.SET_CREATION_ERROR, error });
    ErrorTracker.captureException(error);
    Toast.show({ type: "error", text2: _("We couldn't create the request. Please try again later.") });
  }
}

/** Loads the active and the archived orders of whoever is signed in. */
export function* loadBuyerOrders(reason: ResourceFetchReason): SagaGenerator<void> {
  const userExternalID = yield* select(selectUserExternalID);
  if (userExternalID) {
    for (const key of Object.values(BUYING_LISTS)) {
      yield* put(loadResource(key, reason, { userExternalID }));
    }
  }
}

export function* buyerDeliveryOrdersLoader(): SagaGenerator<void> {
  // The seller may have answered since the last visit.
  yield* loadBuyerOrders(ResourceFetchReason.BACKGROUND_REFRESH);
}

export function* activeBuyerDeliveryOrdersSaga(): SagaGenerator<void> {
  yield* watchLatest(ActiveBuyerDeliveryOrdersAction.FETCH, fetchActiveBuyerDeliveryOrders);
  yield* watchLeading(ActiveBuyerDeliveryOrdersAction.CREATE, createActiveBuyerDeliveryOrder);
}

export function* archivedBuyerDeliveryOrdersSaga(): SagaGenerator<void> {
  yield* watchLatest(ArchivedBuyerDeliveryOrdersAction.FETCH, fetchArchivedBuyerDeliveryOrders);
}
