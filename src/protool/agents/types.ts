import type { Resource } from "src/core";
import type { Agent } from "src/domain";

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.AGENCY_AGENTS]: { data: readonly Agent[]; params: { agencyExternalID: string } };
  }
}
