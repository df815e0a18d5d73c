import { actionsOfResource, loadResource, ResourceFetchReason } from "src/api";
import { Resource } from "src/core";
import type { Agent } from "src/domain";
import type { AgentChange, AgentRemoval, Invitation } from "./types";

export const AgencyAgentsActions = {
  ...actionsOfResource(Resource.AGENCY_AGENTS),
  CHANGE_AGENT: "AGENCYAGENTS/CHANGE_AGENT",
  REMOVE_AGENT: "AGENCYAGENTS/REMOVE_AGENT",
  INVITE_AGENT: "AGENCYAGENTS/INVITE_AGENT",
  UPDATE_AGENT: "AGENCYAGENTS/UPDATE_AGENT",
} as const;

export const handOverAds = (change: AgentChange) => ({ type: AgencyAgentsActions.CHANGE_AGENT, ...change });

export const removeAgent = (removal: AgentRemoval) => ({
  type: AgencyAgentsActions.REMOVE_AGENT,
  ...removal,
});

export const inviteAgent = (invitation: Invitation) => ({
  type: AgencyAgentsActions.INVITE_AGENT,
  ...invitation,
});

export const updateAgent = (agent: Agent) => ({ type: AgencyAgentsActions.UPDATE_AGENT, agent });

/** Names no agency: that may be what failed to load. */
export const reloadAgents = () => loadResource(Resource.AGENCY_AGENTS, ResourceFetchReason.USER_REFRESH);
