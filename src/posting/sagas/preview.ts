import { PostAdRefererAction, select } from "src/core";
import { AdVirtualState } from "src/domain";
import {
  goToFreeAdUndertakingAction,
  goToPreviewAdAction,
  navigate,
  navigationDispatch,
} from "src/navigation";
import { computeSuccessPackagesScreen } from "src/packages/orders";
import {
  EventName,
  PageSection,
  PageType,
  trackAdEvent,
  trackEventAction,
  trackEventSaga,
  transformAdForTracking,
} from "src/tracking";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { FreeAdUndertakingActions } from "../constants";
import { selectIsFreeAdUndertakingAvailableForAd } from "../selectors";
import type { FreeAdUndertakingMessage, PreviewAdMessage } from "../types";

export function* handlePreviewAdActionSaga({ ad, event, referer }: PreviewAdMessage): SagaGenerator<void> {
  const offersUndertaking =
    referer === PostAdRefererAction.CREATE && (yield* select(selectIsFreeAdUndertakingAvailableForAd, ad));
  yield* call(trackEventSaga, trackEventAction(event, transformAdForTracking(ad)));
  yield* call(
    navigationDispatch,
    offersUndertaking ? goToFreeAdUndertakingAction({ ad }) : goToPreviewAdAction({ ad }),
  );
}

export function* handleFreeAdUndertakingActions({ type, ad }: FreeAdUndertakingMessage): SagaGenerator<void> {
  if (type === FreeAdUndertakingActions.MARK_AS_FEATURED) {
    const params = {
      ad: { ...ad, virtualState: AdVirtualState.MODERATION_PENDING },
      referer: PostAdRefererAction.FREE_AD_UNDERTAKING,
    };
    navigate(yield* computeSuccessPackagesScreen(), params);
    return;
  }
  yield* call(navigationDispatch, goToPreviewAdAction({ ad }));
  const parameters = { page_type: PageType.FREE_AD_PAYMENT, page_section: PageSection.BODY };
  yield* put(trackAdEvent({ event: EventName.FREE_AD_CONFIRM, parameters }, ad));
}
