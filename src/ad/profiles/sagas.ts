import { createKordaFetchResourceSaga, loadResource, ResourceFetchReason } from "src/api";
import { Resource, SellerProfileFormat, watchLatest } from "src/core";
import { transformAgency } from "src/domain";
import { watchDraftSearchFilters } from "src/filters/searchDrafts";
import type { SagaGenerator } from "typed-redux-saga";
import { AgencyProfileActions, SellerProfileActions } from "../actions";
import { PROFILE_FILTERS } from "./constants";

export const fetchSellerProfileProfileSaga = createKordaFetchResourceSaga(
  Resource.SELLER_PROFILE,
  SellerProfileActions,
);

export const fetchAgencyProfile = createKordaFetchResourceSaga(
  Resource.AGENCY_PROFILE,
  AgencyProfileActions,
  { transformer: transformAgency },
);

/** The same request from the ad's page, its contact buttons and the profile, so that one answer serves them all. */
export const loadSeller = (externalID: string) =>
  loadResource(Resource.SELLER_PROFILE, ResourceFetchReason.FOREGROUND_REFRESH, {
    externalID,
    format: SellerProfileFormat.FULL,
  });

export function* sellerProfileSaga(): SagaGenerator<void> {
  yield* watchLatest(SellerProfileActions.FETCH, fetchSellerProfileProfileSaga);
}

export function* agencyProfileSaga(): SagaGenerator<void> {
  yield* watchLatest(AgencyProfileActions.FETCH, fetchAgencyProfile);
}

export function* sellerProfileFiltersSagas(): SagaGenerator<void> {
  yield* watchDraftSearchFilters(PROFILE_FILTERS);
}
