import { loadResource, ResourceFetchReason } from "src/api";
import { FilterValues, Resource, select } from "src/core";
import { displayInterstitialAction, InterstitialChannel } from "src/dfp/actions";
import { isAbroad, type Location } from "src/domain";
import { createFiltersSaga } from "src/filters/state";
import { selectDefaultLocation } from "src/locations/selectors";
import { MainTabRoutes, type RouteHistory } from "src/navigation";
import { NotificationsActions } from "src/notifications/constants";
import { getFilterCollection, setFilters } from "src/search/engine";
import {
  EventName,
  PageType,
  selectPopularCategoriesIds,
  type TrackedEvent,
  trackEventAction,
  trackEventSaga,
} from "src/tracking";
import { fork, put, type SagaGenerator } from "typed-redux-saga";
import { loadHomeBanners } from "../banners/resource";
import { fetchFeed } from "../feed/sagas";

const reason = ResourceFetchReason.FOREGROUND_REFRESH;

const homeViewed: TrackedEvent = {
  event: EventName.PAGE_VIEW,
  parameters: { page_type: PageType.HOME, includeCurrentSearchParams: true },
  selectors: { popular_categories: selectPopularCategoriesIds },
};

/** The home page shows no place abroad, which a promoted section may have left in the search. */
function* fixLocationFilter(): SagaGenerator<void> {
  const location = (yield* select(getFilterCollection)).getFilterValue<Location | null>(
    FilterValues.location,
  );
  if (location && isAbroad(location)) {
    yield* put(setFilters(yield* createFiltersSaga({ location: yield* select(selectDefaultLocation) })));
  }
}

export function* exploreScreenLoader(_params: unknown, history: RouteHistory): SagaGenerator<void> {
  yield* fixLocationFilter();
  yield* fork(fetchFeed, loadResource(Resource.FEED, reason));
  yield* fork(loadHomeBanners);
  yield* put({ type: NotificationsActions.FETCH, reason });
  yield* fork(trackEventSaga, trackEventAction(homeViewed));
  yield* put(InterstitialChannel, displayInterstitialAction(MainTabRoutes.EXPLORE, history));
}
