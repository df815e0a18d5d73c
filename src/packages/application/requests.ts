/* The two requests that spend a unit. Their answer can be lost after the backend has done the work; that is a success. */
import { fetchAdSaga } from "src/ad/record";
import { API, loadResource, ResourceFetchReason, selectAPI } from "src/api";
import { ErrorTracker, Resource, select } from "src/core";
import { type Ad, type Order, OrderUtils } from "src/domain";
import { selectUserExternalID } from "src/session";
import { call, type SagaGenerator } from "typed-redux-saga";
import { ApplyPackageError } from "../constants";
import { toApplyPackageError } from "../orders/applyError";
import { takesUpgrades } from "./takesUpgrades";

/** Null when that failed. */
export const refreshAd = ({ externalID }: Ad) =>
  fetchAdSaga(loadResource(Resource.AD, ResourceFetchReason.BACKGROUND_REFRESH, { externalID }));

const isUnexplained = (error: unknown): boolean =>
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
    return isUnexplained(error) && (yield* wasSpent(order));
  } catch (failure) {
    ErrorTracker.captureException(failure);
    return false;
  }
}

/** The backend would take a second boost, so a retry first asks whether the failed attempt has spent its unit. */
export function* consumeOnce(ad: Ad, order: Order, earlierFailure: unknown): SagaGenerator<void> {
  if (isUnexplained(earlierFailure) && (yield* wasSpent(order))) {
    return;
  }
  const client = yield* selectAPI(API.KORDA);
  try {
    yield* call([client, client.consumePackage], {
      adExternalID: ad.externalID,
      productPurchaseID: String(order.id),
    });
  } catch (error) {
    if (!(yield* wasSpentDespite(error, order))) {
      throw error;
    }
  }
}

/** The backend refuses to post an ad twice, so after a failure the ad's state tells whether it is posted. */
export function* activateOnce(ad: Ad, order: Order | undefined): SagaGenerator<void> {
  const client = yield* selectAPI(API.KORDA);
  try {
    yield* call([client, client.activateAd], {
      adExternalID: ad.externalID,
      productPurchaseID: order && String(order.id),
    });
  } catch (error) {
    const current = yield* call(refreshAd, ad);
    if (!current || !takesUpgrades(current)) {
      throw error;
    }
  }
}
