import {
  createKordaFetchResourceSaga,
  type FetchResourceAction,
  loadResource,
  ResourceFetchReason,
  type ResourceParams,
} from "src/api";
import { Resource, watchLatest } from "src/core";
import { put, type SagaGenerator } from "typed-redux-saga";
import { ProtoolAdPerformanceActions } from "./reducer";

const KEY = Resource.PROTOOL_AD_PERFORMANCE;

export const fetchAdPerformance = createKordaFetchResourceSaga(KEY, ProtoolAdPerformanceActions);

/** The totals stand beside their course over time, and are read again with it. */
function* refreshAdPerformance(action: FetchResourceAction<ResourceParams<typeof KEY>>): SagaGenerator<void> {
  const adExternalIDs = action.params ? [action.params.adExternalID] : [];
  yield* put(loadResource(Resource.AD_METRICS, ResourceFetchReason.LOAD_NEXT_PAGE, { adExternalIDs }));
  yield* fetchAdPerformance(action);
}

export const watchAdPerformance = () => watchLatest(ProtoolAdPerformanceActions.FETCH, refreshAdPerformance);
