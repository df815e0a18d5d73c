import type { UnknownAction } from "redux";
import { createResourceReducer } from "src/api";
import { Resource, type RootState } from "src/core";
import { AgencyAgentsActions, type updateAgent } from "./actions";

type State = RootState[typeof Resource.AGENCY_AGENTS];

const { reducer } = createResourceReducer(Resource.AGENCY_AGENTS);

const isUpdate = (action: UnknownAction): action is ReturnType<typeof updateAgent> =>
  action.type === AgencyAgentsActions.UPDATE_AGENT;

export function agencyAgentsReducer(previous: State | undefined, action: UnknownAction): State {
  // The answer to a change is no agent and stays out of the list.
  const state = reducer(
    previous,
    action.type === AgencyAgentsActions.INSERT ? { type: action.type } : action,
  );
  if (!isUpdate(action) || !state.data) {
    return state;
  }
  const { agent } = action;
  return { ...state, data: state.data.map((held) => (held.externalID === agent.externalID ? agent : held)) };
}

export const proToolAgentAdsReducer = createResourceReducer(Resource.PROTOOL_AGENT_ADS).reducer;

export const agentQuotaReducer = createResourceReducer(Resource.PROTOOL_AGENT_QUOTA).reducer;
