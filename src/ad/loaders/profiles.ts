import { loadResource, ResourceFetchReason } from "src/api";
import { Resource, select } from "src/core";
import type { Location } from "src/domain";
import {
  applyDraftSearchFilters,
  clearDraftSearchFilters,
  resetDraftSearchFilters,
  setDraftSearchFiltersFromParams,
} from "src/filters/searchDrafts";
import { fetchLocationBySlug, selectDefaultLocation } from "src/locations";
import {
  type ActionBuilder,
  getTopRouteKey,
  MainRoutes,
  navigationDispatch,
  type ParamsOf,
  replaceLastScreen,
} from "src/navigation";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { PROFILE_FILTERS } from "../profiles/constants";
import { fetchAgencyProfile, fetchSellerProfileProfileSaga, loadSeller } from "../profiles/sagas";
import { selectSearchParams } from "../profiles/selectors";

export function* sellerProfileRouteLoader({
  externalID,
}: ParamsOf<typeof MainRoutes.SELLER_PROFILE>): SagaGenerator<void> {
  yield* call(fetchSellerProfileProfileSaga, loadSeller(externalID));
}

export function* agencyProfileRouteLoader({
  agencyExternalID: externalID,
}: ParamsOf<typeof MainRoutes.AGENCY_PROFILE>): SagaGenerator<void> {
  yield* call(
    fetchAgencyProfile,
    loadResource(Resource.AGENCY_PROFILE, ResourceFetchReason.FOREGROUND_REFRESH, { externalID }),
  );
}

/** A profile opens unfiltered, unless a link has set its place. */
export function* resetSellerProfileFiltersLoader({
  location,
}: {
  location?: Location | null;
}): SagaGenerator<void> {
  if (!location) {
    yield* put(clearDraftSearchFilters(PROFILE_FILTERS));
  }
}

/** The filters screen begins with what is applied, without edits that were given up. */
export function* sellProfileFiltersScreenLoader(): SagaGenerator<void> {
  const applied = yield* select(selectSearchParams);
  const location = applied.location ?? (yield* select(selectDefaultLocation));
  yield* put(resetDraftSearchFilters(PROFILE_FILTERS));
  yield* put(setDraftSearchFiltersFromParams(PROFILE_FILTERS, { ...applied, location }));
}

function* openLinkedProfile(
  locationSlug: string | undefined,
  open: (location: Location | null) => ActionBuilder,
): SagaGenerator<void> {
  const loadingScreen = getTopRouteKey();
  const [location = null] = locationSlug ? yield* fetchLocationBySlug(locationSlug) : [];
  if (getTopRouteKey() === loadingScreen) {
    yield* put(clearDraftSearchFilters(PROFILE_FILTERS));
    yield* put(setDraftSearchFiltersFromParams(PROFILE_FILTERS, { location }));
    yield* put(applyDraftSearchFilters(PROFILE_FILTERS));
    navigationDispatch(open(location));
  }
}

export const deepLinkSellerProfileRouteLoader = ({
  externalID,
  locationSlug,
}: ParamsOf<typeof MainRoutes.SELLER_PROFILE_DEEPLINK>) =>
  openLinkedProfile(locationSlug, (location) =>
    replaceLastScreen(MainRoutes.SELLER_PROFILE, { externalID, location }),
  );

export const deepLinkAgencyProfileRouteLoader = ({
  agencyExternalID,
  locationSlug,
}: ParamsOf<typeof MainRoutes.AGENCY_PROFILE_DEEPLINK>) =>
  openLinkedProfile(locationSlug, (location) =>
    replaceLastScreen(MainRoutes.AGENCY_PROFILE, { agencyExternalID, location }),
  );
