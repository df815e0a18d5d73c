/*
 * Turns a lead type into its translated label; null, undefined and types without a case of their
 * own all read as "All".
 */
import type { Translator } from "src/core";
import { LeadType } from "../constants";

export const LeadUtils = {
  getLeadTypeDisplayValue(type: LeadType | null | undefined, i18n: Translator): string {
    switch (type) {
      case LeadType.EMAIL:
        return i18n._("Email");
      case LeadType.SMS:
        return i18n._("SMS");
      case LeadType.PHONE:
        return i18n._("Phone");
      case LeadType.CHAT:
        return i18n._("Chats");
      case LeadType.WHATSAPP:
        return i18n._("Whatsapp");
      default:
        return i18n._("All");
    }
  },
};
