import type { Resource } from "src/core";
import type { CreditConsumptionLogPage, CreditsBreakdownScope, ProductConsumption } from "src/domain";

/** Whose use of the agency's credits is asked for. */
export interface ConsumptionQuery {
  agencyExternalID: string;
  scope: CreditsBreakdownScope;
  /** The identifier of the agent's user. */
  agentExternalID?: string;
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.CREDIT_CONSUMPTION_LOG]: {
      data: CreditConsumptionLogPage;
      params: ConsumptionQuery & { nextPageURL?: string };
    };
    [Resource.CREDIT_CONSUMPTION_BREAKDOWN]: {
      data: readonly ProductConsumption[];
      params: ConsumptionQuery;
    };
  }
}
