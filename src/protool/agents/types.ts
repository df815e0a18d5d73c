import type { Resource } from "src/core";
import type { Agent, AgentQuotaEntry, FullAd, Page } from "src/domain";
import type { MainRoutes, ModalRoutes, ProToolAgentDetailsRoutes } from "src/navigation/constants";

/** Names either the ads that move, or the agent all of whose ads do. */
export type AgentChange = {
  /** Who becomes responsible. */
  agentExternalID: string;
  adsExternalIDs?: readonly string[];
  currentAgentExternalID?: string;
};

export type AgentRemoval = {
  agentExternalID: string;
  /** Who takes over the ads. */
  assignedAgentExternalID: string;
};

export type Invitation = { name: string; email: string };

export interface OfAgent {
  agent: Agent;
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.AGENCY_AGENTS]: {
      data: readonly Agent[];
      params: { agencyExternalID: string };
      creation: AgentChange & { agencyExternalID: string };
    };
    [Resource.PROTOOL_AGENT_ADS]: {
      data: Page<FullAd>;
      params: {
        agentExternalID: string;
        freeTextSearch?: string;
        userExternalID?: string;
        nextPageURL?: string;
      };
    };
    [Resource.PROTOOL_AGENT_QUOTA]: {
      data: readonly AgentQuotaEntry[];
      params: { agencyExternalID: string; agentExternalID: string };
    };
  }
}

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.PROTOOL_AGENT_DETAILS]: { agent: Agent };
    [ProToolAgentDetailsRoutes.CONTENT]: { agent: Agent };
    [ProToolAgentDetailsRoutes.ADS]: { agent: Agent };
    [ProToolAgentDetailsRoutes.QUOTA]: { agent: Agent };
    [ProToolAgentDetailsRoutes.CREDIT]: { agent: Agent };
    [ModalRoutes.ASSIGN_AGENTS_MODAL]: { ad: FullAd; title: string };
    [ModalRoutes.UNASSIGN_AGENT_MODAL]: { ad: FullAd };
    [ModalRoutes.AGENT_ACTION_MODAL]: {
      agent: Agent;
      shouldRemoveAgent: boolean;
      title: string;
      subtitle: string;
    };
    [ModalRoutes.UNASSIGN_AGENT_ADS_MODAL]: { agent: Agent };
  }
}
