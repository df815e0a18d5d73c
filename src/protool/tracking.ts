import { select } from "src/core";
import { selectUserProfile } from "src/session";
import {
  AppSection,
  EventName,
  PageSection,
  type PageType,
  type TrackedEvent,
  trackEventAction,
} from "src/tracking";
import { put, type SagaGenerator } from "typed-redux-saga";
import { selectUserAgency } from "./userAgencies";

/** An event in the body of one of the business tool's pages. */
export const createProToolEvent = (page: PageType, event: EventName = EventName.PAGE_VIEW): TrackedEvent => ({
  event,
  parameters: { page_type: page, page_section: PageSection.BODY, website_section: AppSection.PROTOOL },
});

/** Tracks the view of a section, with the agency and the user. */
export function* trackPageView(page: PageType): SagaGenerator<void> {
  const agency = yield* select(selectUserAgency);
  const user = yield* select(selectUserProfile);
  yield* put(
    trackEventAction(createProToolEvent(page), {
      ...(agency && { agency_id: agency.externalID, agency_name: agency.name }),
      user_id: user?.externalID,
      user_name: user?.name,
    }),
  );
}
