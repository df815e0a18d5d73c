import { useCallback, useEffect, useRef } from "react";
import { useDispatch } from "react-redux";
import { ErrorTracker } from "src/core";
import { analytics } from "src/platform/analytics";
import { trackEventAction } from "./actions";
import type { EventParameters, TrackedEvent } from "./types";

/** Milliseconds in the background after which a new analytics session begins. */
const SESSION_TIMEOUT = 600_000;

const report = (error: unknown) => ErrorTracker.captureException(error);

/** Starts analytics with the app. */
export function useAnalytics(): void {
  useEffect(() => {
    analytics.setCollectionEnabled(true).catch(report);
    analytics.setSessionTimeout(SESSION_TIMEOUT).catch(report);
  }, []);
}

export type Track = (extraParams?: EventParameters) => void;

/** The function stays the same as long as the event does, so keep the event constant. */
export function useTrackEvent(event: TrackedEvent): Track {
  const dispatch = useDispatch();
  return useCallback(
    (extraParams = {}) => {
      dispatch(trackEventAction(event, extraParams));
    },
    [dispatch, event],
  );
}

/** Tracks the event, then calls back. */
export function useTrackedCallback(callback: () => void, event: TrackedEvent): () => void {
  const track = useTrackEvent(event);
  return useCallback(() => {
    track();
    callback();
  }, [track, callback]);
}

/** Tracks the event once in the life of the component. */
export function useTrackEventOnce(event: TrackedEvent): Track {
  const track = useTrackEvent(event);
  const isTracked = useRef(false);
  return useCallback(
    (extraParams) => {
      if (!isTracked.current) {
        isTracked.current = true;
        track(extraParams);
      }
    },
    [track],
  );
}
