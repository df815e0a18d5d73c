import type { UnknownAction } from "redux";
import type { RootState } from "src/core";
import { AnalyticsDebugActions, type addDebugEvent, type removeEvent } from "../actions";

type DebugState = RootState["analyticsDebug"];

const initialState: DebugState = { events: [] };

export function analyticsDebugReducer(state: DebugState = initialState, action: UnknownAction): DebugState {
  switch (action.type) {
    case AnalyticsDebugActions.SET_EVENT: {
      const { event } = action as ReturnType<typeof addDebugEvent>;
      return { events: [event, ...state.events] };
    }
    case AnalyticsDebugActions.REMOVE_EVENT: {
      const { eventID } = action as ReturnType<typeof removeEvent>;
      return { events: state.events.filter(({ parameters }) => parameters.event_id !== eventID) };
    }
    case AnalyticsDebugActions.CLEAR_ALL:
      return initialState;
    default:
      return state;
  }
}
