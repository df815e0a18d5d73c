import { DraftFiltersType } from "src/core";
import { clearFilters } from "src/filters/drafts/actions";
import { PageType } from "src/tracking";
import { put, type SagaGenerator } from "typed-redux-saga";
import { trackPageView } from "../tracking";
import { waitForAgency } from "../userAgencies";

export function* dashboardLoader(): SagaGenerator<void> {
  // Before the wait: by its end the user may have chosen filters already.
  for (const filters of Object.values(DraftFiltersType)) {
    yield* put(clearFilters(filters));
  }
  yield* waitForAgency();
  yield* trackPageView(PageType.PRO_TOOL_DASHBOARD);
}
