import { loadResource, ResourceFetchReason } from "src/api";
import { Resource, select } from "src/core";
import { VerifiedUserStatus } from "src/domain";
import { selectUserExternalID } from "src/session";
import { EventName, selectProfilePageType, type TrackedEvent, trackEventAction } from "src/tracking";
import { clearDraftVerification } from "src/verification/actions";
import { selectUserVerification } from "src/verification/selectors";
import { put, type SagaGenerator } from "typed-redux-saga";

const { BACKGROUND_REFRESH, FOREGROUND_REFRESH } = ResourceFetchReason;

const pageView: TrackedEvent = {
  event: EventName.PAGE_VIEW,
  selectors: { page_type: selectProfilePageType },
};

/** In these states nobody is about to decide on the verification. */
const settledStatuses: readonly unknown[] = [VerifiedUserStatus.NOT_VERIFIED, VerifiedUserStatus.APPROVED];

export function* myAccountRouteLoader(): SagaGenerator<void> {
  yield* put(trackEventAction(pageView));
  const userExternalID = yield* select(selectUserExternalID);
  if (userExternalID) {
    yield* put(loadResource(Resource.USER_VERIFICATION, BACKGROUND_REFRESH, { userExternalID }));
  }
}

/** Runs at every visit of the tab, the first one included. */
export function* myAccountLoaderOnBack(): SagaGenerator<void> {
  yield* put(clearDraftVerification());
  const userExternalID = yield* select(selectUserExternalID);
  if (!userExternalID) {
    return;
  }
  yield* put(loadResource(Resource.USER_AGENCIES, FOREGROUND_REFRESH, { userExternalID }));
  yield* put(loadResource(Resource.WALLET_BALANCE, BACKGROUND_REFRESH, { userExternalID }));
  if (!settledStatuses.includes((yield* select(selectUserVerification))?.status)) {
    yield* put(loadResource(Resource.USER_VERIFICATION, BACKGROUND_REFRESH, { userExternalID }));
  }
}
