import { createKordaFetchResourceSaga, loadResource, ResourceFetchReason } from "src/api";
import { Resource, select, watchLatest } from "src/core";
import { selectUserExternalID } from "src/session";
import { call, type SagaGenerator } from "typed-redux-saga";
import { AdLimitsActions } from "../actions";
import { findFreeLimitUsageByAd, type LimitedAd } from "./findFreeLimitUsageByAd";
import { hasFreePost, selectAdLimits } from "./selectors";

export const fetchAdLimitsSaga = createKordaFetchResourceSaga(Resource.AD_LIMITS, AdLimitsActions, {
  answersWhenOvertaken: true,
});

/**
 * Whether a free post is left for the ad. Asked anew each time, as another device may have used the last one. When that
 * fails, what the screens show holds: null when nobody can say.
 */
export function* findFreePost(ad: LimitedAd): SagaGenerator<boolean | null> {
  const params = { userExternalID: yield* select(selectUserExternalID) };
  const request = loadResource(Resource.AD_LIMITS, ResourceFetchReason.BACKGROUND_REFRESH, params);
  const limits = (yield* call(fetchAdLimitsSaga, request)) ?? (yield* select(selectAdLimits));
  return limits && hasFreePost(findFreeLimitUsageByAd(limits, ad));
}

export function* adLimitsSaga(): SagaGenerator<void> {
  yield* watchLatest(AdLimitsActions.FETCH, fetchAdLimitsSaga);
}
