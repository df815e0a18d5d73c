import type { Resource } from "src/core";
import type { LeadType } from "src/domain";
import type { DateRange } from "src/filters/drafts/types";
import type { ModalRoutes } from "src/navigation/constants";

/** One contact that a buyer made about an ad of the agency. */
export interface ProToolLead {
  type: LeadType;
  externalID: string;
  /** Milliseconds since 1970. */
  datetime: number;
  ad: { externalID: string; title: string; price: string | null; coverPhoto: { url: string | null } };
  agent: { id: string; name: string };
  agencyID: string;
  /** The buyer's, as are the identifier and the number. */
  name: string | null;
  userExternalID: string;
  phoneNumber: string | null;
  recordingURL: string | null;
  /** It came in after this device last received leads. */
  isNewLead: boolean;
}

export type LeadsFilters = {
  leadType?: LeadType | null;
  dateInterval?: DateRange | null;
  /** The agents' identifiers as users. */
  agentExternalIDs?: readonly string[] | null;
  adExternalID?: string | null;
  freeTextSearch?: string | null;
};

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.PROTOOL_LEADS]: {
      data: readonly ProToolLead[];
      params: LeadsFilters & { page: number };
      /** The page after the last one that was stored; null past the end. */
      state: { nextPage: number | null };
    };
  }
}

declare module "src/navigation/types" {
  interface Routes {
    [ModalRoutes.PROTOOL_LEAD_DETAILS]: { lead: ProToolLead; autoplayRecording?: boolean };
  }
}
