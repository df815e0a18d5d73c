import { loadResource, ResourceFetchReason } from "src/api";
import { Resource, select } from "src/core";
import { selectIsUserProAdmin } from "src/session";
import { put, type SagaGenerator } from "typed-redux-saga";
import { waitForAgency } from "../userAgencies";

/** Admins filter by agent and assign ads, for which they need the list. */
export function* loadAgentsForAdmin(): SagaGenerator<void> {
  const agency = yield* waitForAgency();
  if (agency && (yield* select(selectIsUserProAdmin))) {
    yield* put(
      loadResource(Resource.AGENCY_AGENTS, ResourceFetchReason.FOREGROUND_REFRESH, {
        agencyExternalID: agency.externalID,
      }),
    );
  }
}
