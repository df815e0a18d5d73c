/*
 * Keeps the state of the score connection and the last matches received. Connection events change
 * only the status and data messages only the data, so the scores stay in the store after an error.
 */
import type { UnknownAction } from "redux";
import { ResourceActionStatus } from "src/api";
import type { CricketMatch, CricketMatchesData, CricketWidgetState } from "../types";
import { type CricketWidgetAction, CricketWidgetActions } from "./actions";

const initialState: CricketWidgetState = {
  status: ResourceActionStatus.INITIAL,
  data: { live: {}, upcoming: null, completed: null },
};

/** What cannot be read is left out, so that one bad message does not end the scores. */
function mergeLiveMatches(known: CricketWidgetState["data"]["live"], live: CricketMatchesData["live"]) {
  // Anything but an array counts as no live matches, and that clears the known ones.
  const matches: readonly (CricketMatch | null)[] = Array.isArray(live) ? live : [];
  // Only matches named in the new message remain. Each is laid over its known fields: { key: "7",
  // message: "Rain" } changes the message and keeps the older subtitle.
  return Object.fromEntries(
    matches.flatMap((match) =>
      match?.key == null ? [] : [[match.key, { ...known[match.key], ...match }] as const],
    ),
  );
}

export function cricketWidgetReducer(state = initialState, anyAction: UnknownAction): CricketWidgetState {
  const action = anyAction as CricketWidgetAction;
  switch (action.type) {
    case CricketWidgetActions.SET_CONNECTED:
      return { ...state, status: ResourceActionStatus.SUCCESS };
    case CricketWidgetActions.SET_ERROR:
      return { ...state, status: ResourceActionStatus.FAILED };
    case CricketWidgetActions.SET_DATA: {
      // Unlike live matches these two are not merged: a message that lacks one clears it.
      const { live, upcoming = null, completed = null } = action.data;
      return { ...state, data: { live: mergeLiveMatches(state.data.live, live), upcoming, completed } };
    }
    default:
      return state;
  }
}
