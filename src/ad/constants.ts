import { PageSection, PageType } from "src/tracking/constants";

export const ContactActionType = {
  CHAT: "CONTACT_ACTION/CHAT",
  PHONE: "CONTACT_ACTION/PHONE",
  SMS: "CONTACT_ACTION/SMS",
  WHATSAPP: "CONTACT_ACTION/WHATSAPP",
} as const;
export type ContactActionType = (typeof ContactActionType)[keyof typeof ContactActionType];

/* Where on which screen a tracked event happens. */
export const IN_AD_BODY = { page_type: PageType.AD_DETAIL, page_section: PageSection.AD_BODY } as const;
export const IN_AD_FOOTER = { page_type: PageType.AD_DETAIL, page_section: PageSection.FOOTER } as const;
export const ON_AD_CARD = { page_type: PageType.SEARCH, page_section: PageSection.AD_BODY } as const;
