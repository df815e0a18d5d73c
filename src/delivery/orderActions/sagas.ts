import { API, loadResource, ResourceFetchReason, selectAPI } from "src/api";
import { type Command, runCommand } from "src/api/command";
import { _, Resource, select, watchLeadingOfEach } from "src/core";
import { DeliveryOrderActor, DeliveryOrderStatus } from "src/domain";
import { showFailedOutcome, Toast } from "src/generic/toast";
import { selectUserExternalID } from "src/session";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { loadBuyerOrders } from "../buying";
import type { OrderChange } from "../types";
import { DeliveryOfferActions } from "./actions";

const TOAST_TIME = 1500;

function createMessages(status: DeliveryOrderStatus): { success: string; failure: string } {
  switch (status) {
    case DeliveryOrderStatus.ACCEPTED:
      return {
        success: _("Order accepted successfully"),
        failure: _("There was a problem accepting the order."),
      };
    case DeliveryOrderStatus.REJECTED:
      return {
        success: _("Order declined successfully"),
        failure: _("There was a problem declining the order."),
      };
    case DeliveryOrderStatus.OUT_FOR_DELIVERY:
      return { success: _("Order changed successfully"), failure: _("There was a problem.") };
    case DeliveryOrderStatus.DELIVERED:
      return {
        success: _("Order marked as delivered successfully"),
        failure: _("There was a problem marking the order as delivered."),
      };
    default:
      return {
        success: _("Order cancelled successfully"),
        failure: _("There was a problem cancelling the order."),
      };
  }
}

function* handleSellerActions({ adExternalID, state }: OrderChange): SagaGenerator<void> {
  // A seller who has opened another ad meanwhile, or this one's other orders, keeps those on screen.
  const asked = yield* select(({ sellingDeliveryOrderDetails }) => sellingDeliveryOrderDetails.fetch.params);
  if (adExternalID && (!asked || asked.adExternalID === adExternalID)) {
    const params = asked ?? { adExternalID, status: state };
    yield* put(
      loadResource(Resource.SELLING_DELIVERY_ORDER_DETAILS, ResourceFetchReason.BACKGROUND_REFRESH, params),
    );
  }
}

function* findOrder({ orderID, actor, adExternalID }: OrderChange, userExternalID: string) {
  const api = yield* selectAPI(API.KORDA);
  const orders =
    actor === DeliveryOrderActor.BUYER
      ? [
          ...(yield* call([api, api.activeBuyerDeliveryOrders], { userExternalID })),
          ...(yield* call([api, api.archivedBuyerDeliveryOrders], { userExternalID })),
        ]
      : yield* call([api, api.sellingDeliveryOrdersDetails], { adExternalID: adExternalID ?? "" });
  return orders.find(({ id }) => id === orderID);
}

const changeOnServer = (change: OrderChange, userExternalID: string): Command<true> => ({
  subject: `deliveryOrder/${change.orderID}`,
  content: change.actionStatus,
  *send() {
    const api = yield* selectAPI(API.KORDA);
    const { orderID, actionStatus: status } = change;
    yield* call([api, api.offerActions], { userExternalID, orderID, offerAction: { status } });
    return true;
  },
  *look() {
    return (yield* findOrder(change, userExternalID))?.status === change.actionStatus || null;
  },
});

function* changeOrder(change: OrderChange): SagaGenerator<void> {
  const { success, failure } = createMessages(change.actionStatus);
  yield* put({ type: DeliveryOfferActions.CREATE });
  const userExternalID = (yield* select(selectUserExternalID)) ?? "";
  const outcome = yield* runCommand(changeOnServer(change, userExternalID));
  if (outcome.status === "done") {
    yield* put({ type: DeliveryOfferActions.INSERT });
    Toast.show({ type: "success", text2: success, visibilityTime: TOAST_TIME });
  } else {
    yield* put({ type: DeliveryOfferActions.SET_CREATION_ERROR, error: outcome.error });
    showFailedOutcome(outcome, failure);
  }
  // Also after a refusal, which mostly means that the other side has moved the order meanwhile.
  if (change.actor === DeliveryOrderActor.BUYER) {
    yield* loadBuyerOrders(ResourceFetchReason.BACKGROUND_REFRESH);
  } else {
    yield* handleSellerActions(change);
  }
}

/** Each change runs to its end; an order takes one change at a time. */
export function* offerActionsSaga(): SagaGenerator<void> {
  yield* watchLeadingOfEach(
    DeliveryOfferActions.CHANGE_DELIVERY_OFFER,
    ({ orderID }: OrderChange) => String(orderID),
    changeOrder,
  );
}
