import {
  createElasticSearchFetchResourceSaga,
  type FetchResourceAction,
  ResourceFetchReason,
  setResource,
} from "src/api";
import { Resource, readEach, select, watchLatest } from "src/core";
import { type Ad, type LiteAdDocument, transformLiteAd } from "src/domain";
import { system } from "src/platform/system";
import { trackAdImpressions } from "src/tracking/actions";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { v4 as createUUID } from "uuid";
import { RelatedAdsActions } from "../actions";
import { getPreviousAdExternalIDs } from "../openPages";
import type { RelatedAdsOption } from "../types";
import { createRelatedAdsOptions } from "./options";

/** Bytes. */
const LITTLE_MEMORY = 3_072_000_000;

/** With this many ad pages on top of each other, the last one leads to no further. */
const computeRelatedAdsMaxScreenCount = () => (system.totalMemory <= LITTLE_MEMORY ? 4 : 10);

const fetchRelatedAds = createElasticSearchFetchResourceSaga(Resource.RELATED_ADS, RelatedAdsActions, {
  transformer: (lists: LiteAdDocument[][]) => lists.map((hits) => readEach(hits, transformLiteAd)),
});

export function* fetchRelatedAdsForAd(ad: Ad): SagaGenerator<void> {
  const openAds = [...new Set([...getPreviousAdExternalIDs(), ad.externalID])];
  if (openAds.length >= computeRelatedAdsMaxScreenCount()) {
    yield* put(setResource(Resource.RELATED_ADS, []));
    return;
  }
  const params = yield* select(createRelatedAdsOptions, ad, openAds);
  yield* put({
    type: RelatedAdsActions.FETCH_AND_TRACK,
    reason: ResourceFetchReason.FOREGROUND_REFRESH,
    params,
  });
}

function* fetchAndTrackRelatedAds(
  action: FetchResourceAction<readonly RelatedAdsOption[]>,
): SagaGenerator<void> {
  const lists = yield* call(fetchRelatedAds, action);
  yield* put(trackAdImpressions(lists?.flat() ?? [], createUUID()));
}

export function* relatedAdsSaga(): SagaGenerator<void> {
  yield* watchLatest(RelatedAdsActions.FETCH_AND_TRACK, fetchAndTrackRelatedAds);
}
