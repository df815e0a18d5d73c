import { InAppReviewReason } from "src/domain";
import { askForReview } from "src/review/actions";
import { all, call, put, type SagaGenerator } from "typed-redux-saga";
import { resetCart } from "../actions";
import { reloadAgencyAds } from "../application";
import { refreshActiveOrders } from "../orders";
import { fetchWalletBalance } from "../wallet";

/** Refreshes what a purchase changes. */
export function* paymentSuccessRouteLoader(): SagaGenerator<void> {
  yield* put(resetCart());
  yield* put(askForReview(InAppReviewReason.BUY_PACKAGE_SUCCESS));
  yield* all([call(fetchWalletBalance), call(refreshActiveOrders, undefined), call(reloadAgencyAds)]);
}
