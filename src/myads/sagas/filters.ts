/*
 * Connects the draft filters of the own-ads list with their filter screen and gives the watcher a
 * saga that asks for a foreground refresh of the ads.
 */
import { loadResource, ResourceFetchReason } from "src/api";
import { DraftFiltersType, Resource } from "src/core";
import { watchFilters } from "src/filters/drafts";
import { MainRoutes } from "src/navigation";
import { put, type SagaGenerator } from "typed-redux-saga";

/**
 * Passes a reason but no params, so the filters to apply are not chosen here.
 */
function* reload(): SagaGenerator<void> {
  yield* put(loadResource(Resource.MY_ADS, ResourceFetchReason.FOREGROUND_REFRESH));
}

export const myAdsFiltersSagas = () =>
  watchFilters(DraftFiltersType.MY_ADS, MainRoutes.MY_ADS_FILTERS_SCREEN, reload);
