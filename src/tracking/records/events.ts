import { ActionStatus, EventName, PageSection, PageType } from "../constants";
import type { EventParameters, TrackedEvent } from "../types";

export const createScreenTrackingEvent = (
  pageType: PageType,
  event: EventName = EventName.PAGE_VIEW,
  pageSection: PageSection = PageSection.BODY,
  parameters: EventParameters = {},
): TrackedEvent => ({
  event,
  parameters: { ...parameters, page_type: pageType, page_section: pageSection },
});

export const createLoginEvent = (event: EventName, parameters: EventParameters = {}): TrackedEvent => ({
  event,
  parameters: { page_type: PageType.LOGIN, page_section: PageSection.BODY, ...parameters },
});

export const createLinkIdentityProviderEvent = (
  event: EventName,
  provider: string,
  isDone: boolean,
): TrackedEvent => ({
  event,
  parameters: {
    name: provider,
    value: isDone ? ActionStatus.SUCCESS : ActionStatus.FAILURE,
    page_type: PageType.MY_PROFILE,
    page_section: PageSection.BODY,
  },
});
