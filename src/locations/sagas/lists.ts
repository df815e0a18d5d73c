import {
  createElasticSearchFetchResourceSaga,
  createHydrateResourceSaga,
  createLocalStorageFetchResourceSaga,
  type FetchResourceAction,
} from "src/api";
import type { AppSettings } from "src/api/settings";
import {
  computeLastLocationsSearchesKey,
  deduplicateLocationsByID,
  getI18n,
  Resource,
  SagaContextKeys,
  Storage,
  select,
  watchLatest,
} from "src/core";
import type { Location } from "src/domain";
import { call, getContext, put, type SagaGenerator } from "typed-redux-saga";
import {
  DefaultLocationActions,
  PopularLocationsActions,
  PromotedLocationsActions,
  RecentLocationsActions,
} from "../actions";
import { MAX_RECENT_LOCATIONS } from "../constants";
import { selectRecentLocations } from "../selectors";

const persisted = { persist: true };

const fetchDefaultLocation = createElasticSearchFetchResourceSaga(
  Resource.DEFAULT_LOCATION,
  DefaultLocationActions,
  persisted,
);
export const hydrateDefaultLocationSaga = createHydrateResourceSaga(
  Resource.DEFAULT_LOCATION,
  DefaultLocationActions,
);

export function* defaultLocationSagas(): SagaGenerator<void> {
  yield* watchLatest(DefaultLocationActions.FETCH, fetchDefaultLocation);
  yield* watchLatest(DefaultLocationActions.HYDRATE, hydrateDefaultLocationSaga);
}

const fetchPopularLocations = createElasticSearchFetchResourceSaga(
  Resource.POPULAR_LOCATIONS,
  PopularLocationsActions,
  persisted,
);
export const hydratePopularLocationsSaga = createHydrateResourceSaga(
  Resource.POPULAR_LOCATIONS,
  PopularLocationsActions,
);

export function* popularLocationsSagas(): SagaGenerator<void> {
  yield* watchLatest(PopularLocationsActions.FETCH, fetchPopularLocations);
  yield* watchLatest(PopularLocationsActions.HYDRATE, hydratePopularLocationsSaga);
}

const fetchLocationsBySlugs = createElasticSearchFetchResourceSaga(
  Resource.PROMOTED_LOCATIONS,
  PromotedLocationsActions,
  persisted,
);

/** Fetches the locations that the edition's settings promote. */
export function* fetchPromotedLocations({ type, reason }: FetchResourceAction): SagaGenerator<void> {
  const settings = yield* getContext<AppSettings | undefined>(SagaContextKeys.SETTINGS);
  const locationSlugs = (settings?.promotedSections ?? []).map(({ locationSlug }) => locationSlug);
  yield* call(fetchLocationsBySlugs, { type, reason, params: { locationSlugs } });
}
export const hydratePromotedLocationsSaga = createHydrateResourceSaga(
  Resource.PROMOTED_LOCATIONS,
  PromotedLocationsActions,
);

export function* promotedLocationsSagas(): SagaGenerator<void> {
  yield* watchLatest(PromotedLocationsActions.FETCH, fetchPromotedLocations);
  yield* watchLatest(PromotedLocationsActions.HYDRATE, hydratePromotedLocationsSaga);
}

const fetchRecentLocations = createLocalStorageFetchResourceSaga(
  Resource.RECENT_LOCATIONS,
  RecentLocationsActions,
);

export function* recentLocationsSagas(): SagaGenerator<void> {
  yield* watchLatest(RecentLocationsActions.FETCH, fetchRecentLocations);
}

/** Puts the location first among the recent ones. Each language keeps a list of its own. */
export function* storeRecentLocation(location: Location): SagaGenerator<void> {
  const recent = yield* select(selectRecentLocations);
  const data = deduplicateLocationsByID([location, ...recent]).slice(0, MAX_RECENT_LOCATIONS);
  const { language } = getI18n();
  yield* put({ type: RecentLocationsActions.SET, data });
  yield* call(Storage.storeData, computeLastLocationsSearchesKey(language), data);
}
