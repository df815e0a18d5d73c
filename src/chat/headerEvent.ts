import { createScreenTrackingEvent, type EventName, PageSection, PageType } from "src/tracking";

export const createHeaderEvent = (event: EventName) =>
  createScreenTrackingEvent(PageType.CHAT, event, PageSection.HEADER);
