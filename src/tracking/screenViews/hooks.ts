/*
 * Gives components callbacks that track navigation, the focus of a search box and changes of a
 * filter. Navigation looks its event up in routeEvents and dispatches it directly, while the other
 * two hooks go through useTrackEvent.
 */
import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { trackEventAction } from "../actions";
import { EventName, PageSection, PageType } from "../constants";
import { useTrackEvent } from "../hooks";
import { selectAvailableFilters } from "../selectors";
import type { TrackedEvent } from "../types";
import { routeEvents } from "./routeEvents";

/** Tracks the opening of the screens that have an event. */
export function useNavigationTracking(): (route: string) => void {
  const dispatch = useDispatch();
  return useCallback(
    (route) => {
      const event = routeEvents[route];
      // A route without an entry is passed over silently.
      if (event) {
        dispatch(trackEventAction(event));
      }
    },
    [dispatch],
  );
}

interface SearchBoxEvents {
  callback?: (isFocused: boolean) => void;
  focusedEvent: TrackedEvent;
  blurEvent: TrackedEvent;
}

export function useTrackSearchBox({ callback, focusedEvent, blurEvent }: SearchBoxEvents) {
  const trackFocus = useTrackEvent(focusedEvent);
  const trackBlur = useTrackEvent(blurEvent);
  // An inline callback from the caller is new at each render and so renews this function too.
  return useCallback(
    (isFocused: boolean) => {
      if (isFocused) {
        trackFocus();
      } else {
        trackBlur();
      }
      // Tracking comes first, so a callback that throws cannot prevent it.
      callback?.(isFocused);
    },
    [trackFocus, trackBlur, callback],
  );
}

/**
 * Kept outside the hook so that useTrackEvent receives the same object at each render.
 */
const filterChange: TrackedEvent = {
  event: EventName.FILTERS_CLICK,
  parameters: {
    includeCurrentSearchParams: true,
    page_type: PageType.SEARCH_RESULTS,
    page_section: PageSection.FILTERS,
  },
  selectors: { filters_available: selectAvailableFilters },
};

export function useTrackFilterChange() {
  const track = useTrackEvent(filterChange);
  return useCallback(({ value, name }: { value: string; name: string }) => track({ value, name }), [track]);
}
