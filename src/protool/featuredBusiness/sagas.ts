import { createKordaFetchResourceSaga } from "src/api";
import { Resource, watchLatest } from "src/core";
import { type AgencyDocument, transformAgency } from "src/domain";
import type { SagaGenerator } from "typed-redux-saga";
import { FeaturedBusinessActions } from "./reducer";

const fetchFeaturedBusiness = createKordaFetchResourceSaga(
  Resource.FEATURED_BUSINESS,
  FeaturedBusinessActions,
  { transformer: (agencies: AgencyDocument[]) => agencies.map(transformAgency) },
);

export function* featuredBusinessSaga(): SagaGenerator<void> {
  yield* watchLatest(FeaturedBusinessActions.FETCH, fetchFeaturedBusiness);
}
