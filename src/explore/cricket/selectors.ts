/*
 * Reads the cricket slice for the widget. Selectors that build a new array or object are memoised,
 * so that a change elsewhere in the store gives the same reference and causes no redraw.
 */
import { createSelector } from "reselect";
import { anyLoad } from "src/api";
import type { RootState } from "src/core";

export const selectCricketWidgetData = (state: RootState) => state.cricketWidget.data;
export const selectIsLoadingWidgetData = (state: RootState) =>
  anyLoad.statuses.includes(state.cricketWidget.status);
export const selectUpcomingMatch = (state: RootState) => selectCricketWidgetData(state).upcoming;
export const selectCompletedMatch = (state: RootState) => selectCricketWidgetData(state).completed;

/**
 * An absent, empty or unknown key gives null.
 */
export const selectCricketWidgetMatch = (state: RootState, key?: string) =>
  (key && selectCricketWidgetData(state).live[key]) || null;

/** Whole numbers come first, ascending; the others as the service sent them. */
export const selectCricketWidgetLiveKeys = createSelector([selectCricketWidgetData], ({ live }) =>
  Object.keys(live),
);

/**
 * A change of status alone leaves the data object as it was, so this result stays the same too.
 */
export const selectWidgetData = createSelector(
  [selectCricketWidgetLiveKeys, selectUpcomingMatch, selectCompletedMatch],
  (matchKeys, upcomingMatch, completedMatch) => ({ matchKeys, upcomingMatch, completedMatch }),
);
