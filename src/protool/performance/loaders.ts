import { createKordaFetchResourceSaga, loadResource, ResourceFetchReason } from "src/api";
import { Resource } from "src/core";
import type { MainRoutes, ParamsOf } from "src/navigation";
import { PageType, trackAdEvent } from "src/tracking";
import { put, type SagaGenerator } from "typed-redux-saga";
import { loadAgentsForAdmin } from "../agents/loadForAdmin";
import { createProToolEvent } from "../tracking";
import { ProtoolAdPerformanceActions } from "./reducer";

const KEY = Resource.PROTOOL_AD_PERFORMANCE;

const fetchProtoolAdPerformanceSaga = createKordaFetchResourceSaga(KEY, ProtoolAdPerformanceActions);

export function* adDetailsLoader({
  ad,
}: ParamsOf<typeof MainRoutes.PROTOOL_AD_DETAILS>): SagaGenerator<void> {
  yield* put(trackAdEvent(createProToolEvent(PageType.PRO_TOOL_AD_DETAILS), ad));
  yield* put(
    loadResource(Resource.AD, ResourceFetchReason.FOREGROUND_REFRESH, { externalID: ad.externalID }),
  );
  yield* loadAgentsForAdmin();
  const params = { adExternalID: ad.externalID, startTimestamp: ad.updatedAt };
  yield* fetchProtoolAdPerformanceSaga(loadResource(KEY, ResourceFetchReason.FOREGROUND_REFRESH, params));
}
