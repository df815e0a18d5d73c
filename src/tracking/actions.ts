import type { Ad } from "src/domain";
import { TrackingActions } from "./constants";
import type { EventParameters, TrackAdEventAction, TrackEventAction, TrackedEvent } from "./types";

export const trackEventAction = (
  trackedEvent: TrackedEvent,
  extraParams?: EventParameters,
): TrackEventAction => ({ type: TrackingActions.TRACK_EVENT, trackedEvent, extraParams });

/** Of an event about one ad. */
export const trackAdEvent = (
  trackedEvent: TrackedEvent,
  ad: Ad,
  extraParams?: EventParameters,
): TrackAdEventAction => ({ type: TrackingActions.TRACK_AD_EVENT, ad, trackedEvent, extraParams });
