import { createResourceActions } from "src/api";
import type { ProToolLead } from "./types";

export const ProToolLeadsActions = Object.freeze({
  ...createResourceActions("PROTOOLLEADS"),
  CONTACT: "PROTOOLLEADS/CONTACT",
  NAVIGATE_TO_AD: "PROTOOLLEADS/NAVIGATE_TO_AD",
} as const);

/** Answers the lead through the channel that it came from. */
export const contactLead = (lead: ProToolLead) => ({ type: ProToolLeadsActions.CONTACT, lead });

export const navigateToProtoolAdFromLead = (adExternalID: string) => ({
  type: ProToolLeadsActions.NAVIGATE_TO_AD,
  adExternalID,
});
