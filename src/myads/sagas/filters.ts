import { loadResource, ResourceFetchReason } from "src/api";
import { DraftFiltersType, Resource, watchLatest } from "src/core";
import {
  createResetDraftFiltersSaga,
  createSetDraftFilterFromFieldSaga,
  createSetDraftFiltersFromParamsSaga,
} from "src/filters/drafts";
import { getCurrentRoute, goBack, MainRoutes } from "src/navigation";
import { put, type SagaGenerator } from "typed-redux-saga";
import { MyAdsFiltersActions } from "../actions";

const { MY_ADS } = DraftFiltersType;

function* reload(): SagaGenerator<void> {
  yield* put(loadResource(Resource.MY_ADS, ResourceFetchReason.FOREGROUND_REFRESH));
}

function* applyFilters(): SagaGenerator<void> {
  yield* reload();
  if (getCurrentRoute() === MainRoutes.MY_ADS_FILTERS_SCREEN) {
    goBack();
  }
}

export function* myAdsFiltersSagas(): SagaGenerator<void> {
  yield* watchLatest(MyAdsFiltersActions.RESET_FILTERS, createResetDraftFiltersSaga(MY_ADS));
  yield* watchLatest(MyAdsFiltersActions.REMOVE_FILTER, reload);
  yield* watchLatest(MyAdsFiltersActions.SET_FILTER_FOR_FIELD, createSetDraftFilterFromFieldSaga(MY_ADS));
  yield* watchLatest(
    MyAdsFiltersActions.SET_FILTERS_FROM_PARAMS,
    createSetDraftFiltersFromParamsSaga(MY_ADS),
  );
  yield* watchLatest(MyAdsFiltersActions.APPLY_FILTERS, applyFilters);
}
