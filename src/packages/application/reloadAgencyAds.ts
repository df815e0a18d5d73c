import { agencyAdsChanged } from "src/protool/ads/actions";
import { put, type SagaGenerator } from "typed-redux-saga";

/** Lets the business tool show the products that its ads have just got. */
export function* reloadAgencyAds(): SagaGenerator<void> {
  yield* put(agencyAdsChanged());
}
