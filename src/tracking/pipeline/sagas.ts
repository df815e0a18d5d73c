import { ErrorTracker, select, watchEvery } from "src/core";
import { selectSearchKeyword } from "src/search/engine";
import { call, type SagaGenerator } from "typed-redux-saga";
import { trackEventAction } from "../actions";
import { TrackingActions } from "../constants";
import { extractAgentPropertiesFromAd, transformAdForTracking } from "../records/transforms";
import { selectAvailableFilters, selectPopularCategoriesIds } from "../selectors";
import { trackFacebookEvents } from "../socialEvents";
import type { TrackAdEventAction, TrackEventAction } from "../types";
import { composeParameters, type TrackingState } from "./composeParameters";
import { trackAnalyticsEvent } from "./delivery";

/** Ends once the event has been handed to all services. Never fails: no event is worth a person's next step. */
export function* trackEventSaga(action: TrackEventAction): SagaGenerator<void> {
  try {
    const { event } = action.trackedEvent;
    const parameters = yield* select((state: TrackingState) => composeParameters(state, action));
    yield* call(trackAnalyticsEvent, event, parameters);
    yield* call(trackFacebookEvents, event, parameters);
  } catch (error) {
    ErrorTracker.captureException(error);
  }
}

const adEventSelectors = {
  search_keyword: selectSearchKeyword,
  popular_categories: selectPopularCategoriesIds,
  filters_available: selectAvailableFilters,
};

function describeAdEvent({ ad, trackedEvent, extraParams }: TrackAdEventAction) {
  return trackEventAction({
    event: trackedEvent.event,
    parameters: {
      ...transformAdForTracking(ad),
      ...extractAgentPropertiesFromAd(ad),
      ...trackedEvent.parameters,
      ...extraParams,
    },
    selectors: { ...trackedEvent.selectors, ...adEventSelectors },
  });
}

export function* trackAdEventsSaga(action: TrackAdEventAction): SagaGenerator<void> {
  try {
    yield* call(trackEventSaga, describeAdEvent(action));
  } catch (error) {
    ErrorTracker.captureException(error);
  }
}

export function* trackingSagas(): SagaGenerator<void> {
  yield* watchEvery(TrackingActions.TRACK_EVENT, trackEventSaga);
  yield* watchEvery(TrackingActions.TRACK_AD_EVENT, trackAdEventsSaga);
}
