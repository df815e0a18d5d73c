import { loadResource, ResourceFetchReason } from "src/api";
import { DraftFiltersType, Resource } from "src/core";
import { startDraft, watchFilters } from "src/filters/drafts";
import { MainRoutes } from "src/navigation";
import { put, type SagaGenerator } from "typed-redux-saga";

function* reloadAds(): SagaGenerator<void> {
  yield* put(loadResource(Resource.AGENCY_ADS, ResourceFetchReason.FOREGROUND_REFRESH));
}

export const proToolAdsFiltersSaga = () =>
  watchFilters(DraftFiltersType.PRO_TOOL_ADS, MainRoutes.PROTOOL_AD_FILTERS, reloadAds);

export const myAdsFiltersLoader = () => startDraft(DraftFiltersType.PRO_TOOL_ADS);
