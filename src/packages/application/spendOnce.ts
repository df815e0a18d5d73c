import { API, selectAPI } from "src/api";
import { ErrorTracker, select } from "src/core";
import { type Order, OrderUtils } from "src/domain";
import { selectUserExternalID } from "src/session";
import { call, type SagaGenerator } from "typed-redux-saga";
import { ApplyPackageError } from "../constants";
import { toApplyPackageError } from "../orders/applyError";

/** The backend gave no reason, so it may have done the work and only its answer was lost. */
export const isOutcomeUnknown = (error: unknown): boolean =>
  Boolean(error) && toApplyPackageError(error) === ApplyPackageError.UNKNOWN;

/** Whether the backend counts more uses than the app knows of. A purchase that is used up leaves its list. */
function* wasSpent(order: Order): SagaGenerator<boolean> {
  const client = yield* selectAPI(API.KORDA);
  const userExternalID = (yield* select(selectUserExternalID)) ?? "";
  const active = yield* call([client, client.orders], { userExternalID });
  const current = active.find(({ id }) => id === order.id);
  return current ? current.usages > order.usages : OrderUtils.isOrderActive(order);
}

function* wasSpentDespite(error: unknown, order: Order): SagaGenerator<boolean> {
  try {
    return isOutcomeUnknown(error) && (yield* wasSpent(order));
  } catch (failure) {
    ErrorTracker.captureException(failure);
    return false;
  }
}

/**
 * Sends the request that spends a unit of the purchase. Where an answer is lost, now or at the attempt before, the
 * purchase's count tells whether the unit is spent: that is a success, and nothing is sent again.
 */
export function* spendOnce(
  order: Order,
  followsLostAnswer: boolean,
  send: () => Promise<unknown>,
): SagaGenerator<void> {
  if (followsLostAnswer && (yield* wasSpent(order))) {
    return;
  }
  try {
    yield* call(send);
  } catch (error) {
    if (!(yield* wasSpentDespite(error, order))) {
      throw error;
    }
  }
}
