import { loadResource, ResourceFetchReason, resetResource } from "src/api";
import { Resource, select } from "src/core";
import { refreshActiveOrders } from "src/packages/orders";
import { PageType } from "src/tracking";
import { put, type SagaGenerator } from "typed-redux-saga";
import { loadAgentsForAdmin } from "../agents/loadForAdmin";
import { trackPageView } from "../tracking";

export function* myAdsLoader(): SagaGenerator<void> {
  yield* put(resetResource(Resource.AGENCY_ADS));
  yield* put(loadResource(Resource.AGENCY_ADS, ResourceFetchReason.FOREGROUND_REFRESH));
  yield* loadAgentsForAdmin();
  yield* trackPageView(PageType.MY_LISTINGS);
}

export function* quotaSummaryLoader(): SagaGenerator<void> {
  yield* refreshActiveOrders();
}

/** Whoever promotes an ad comes back with the purchases that fit that one. */
export const purchasesLoader = {
  worker: quotaSummaryLoader,
  options: { runOnBackAction: () => select((state) => Boolean(state.orders.fetch.params?.adExternalID)) },
};
