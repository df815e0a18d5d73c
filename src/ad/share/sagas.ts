import type { AppSettings } from "src/api/settings";
import { _, computeImageURL, SagaContextKeys, watchLatest } from "src/core";
import { AdUtils } from "src/domain";
import { links } from "src/platform/links";
import { EventName, trackEventAction, trackEventSaga, transformAdForTracking } from "src/tracking";
import { call, getContext, type SagaGenerator, spawn } from "typed-redux-saga";
import { ShareActions, type shareAd } from "../actions";
import { computeAdAddress } from "./address";

function* shareSaga({ ad, trackingParameters }: ReturnType<typeof shareAd>): SagaGenerator<void> {
  const { brandName } = yield* getContext<AppSettings>(SagaContextKeys.SETTINGS);
  const cover = AdUtils.getCoverPhoto(ad);
  const { dismissedAction, app } = yield* call(links.share, {
    url: yield* computeAdAddress(ad),
    title: _("Check out this listing on {brandName}!", { brandName: brandName({ _ }) }),
    // A cover without an identifier is the app's own placeholder, which has no address.
    imageURL: (cover?.id && computeImageURL(cover, { encoding: "jpeg" })) || undefined,
  });
  if (!dismissedAction) {
    const parameters = { ...trackingParameters, ...transformAdForTracking(ad), share_channel: app };
    yield* spawn(trackEventSaga, trackEventAction({ event: EventName.AD_SHARE_CLICK, parameters }));
  }
}

export function* shareAdSaga(): SagaGenerator<void> {
  yield* watchLatest(ShareActions.SHARE_AD, shareSaga);
}
