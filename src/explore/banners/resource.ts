/*
 * Keeps the home banners in the store and loads them through one fetch saga, reached in two ways:
 * by a FETCH action that the watcher picks up, or by the direct call in loadHomeBanners.
 */
import {
  createKordaFetchResourceSaga,
  createResourceReducer,
  createResourceSelector,
  ResourceFetchReason,
  selectEnableHomeBanners,
} from "src/api";
import { EMPTY_ARRAY, Resource, select, watchLatest } from "src/core";
import { transformWidgetBanner, type WidgetBannerDocument } from "src/domain";
import { ingestHomeBannerMetrics, trackHomeBannerView } from "src/tracking";
import { call, fork, type SagaGenerator } from "typed-redux-saga";

export const { reducer: widgetBannerReducer, actions: WidgetBannerActions } = createResourceReducer(
  Resource.WIDGET_BANNER,
);

export const selectWidgetBanners = createResourceSelector(Resource.WIDGET_BANNER, EMPTY_ARRAY);

const fetchWidgetBanner = createKordaFetchResourceSaga(Resource.WIDGET_BANNER, WidgetBannerActions, {
  transformer: (banners: readonly WidgetBannerDocument[]) => banners.map(transformWidgetBanner),
});

/** Loads them once a run, and counts a view of each. */
export function* loadHomeBanners(): SagaGenerator<void> {
  if (!(yield* select(selectEnableHomeBanners))) {
    return;
  }
  // Called directly rather than dispatched, because the loop below needs the banners it returns.
  const banners = yield* call(fetchWidgetBanner, {
    type: WidgetBannerActions.FETCH,
    reason: ResourceFetchReason.FOREGROUND_REFRESH,
  });
  for (const banner of banners ?? []) {
    // Forked so that one banner's metrics do not hold up the next. The forks stay attached: this
    // saga ends only when they have finished.
    yield* fork(ingestHomeBannerMetrics, trackHomeBannerView(banner));
  }
}

export function* widgetBannerSaga(): SagaGenerator<void> {
  yield* watchLatest(WidgetBannerActions.FETCH, fetchWidgetBanner);
}
