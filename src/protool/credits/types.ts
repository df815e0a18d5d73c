import type { Resource } from "src/core";
import type { Agent, CreditInfo } from "src/domain";
import type { MainRoutes } from "src/navigation/constants";

export interface CreditAssignment {
  agent: Agent;
  /** What the agent is to have left afterwards. */
  credit: number;
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.CREDIT_INFO]: {
      data: CreditInfo;
      params: { agencyExternalID: string; agentExternalID?: string };
      creation: CreditAssignment;
      /** The amount in the editor, until it is confirmed. */
      state: { newCredit?: number | null };
    };
  }
}

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.PROTOOL_UPDATE_CREDITS]: { agent: Agent };
  }
}
