import { createLocalStorageFetchResourceSaga } from "src/api";
import { selectInAppReviewLimits } from "src/api/remoteConfig";
import { contained, ErrorTracker, now, Resource, Storage, StorageKeys, select, watchLatest } from "src/core";
import { InAppReviewReason, InAppReviewUtils } from "src/domain";
import { getCurrentRoute, goBack, ModalRoutes, navigate } from "src/navigation";
import { storeReview } from "src/platform/storeReview";
import { EventName, type EventParameters, trackEventAction, trackEventSaga } from "src/tracking";
import { call, fork, put, type SagaGenerator, spawn, take } from "typed-redux-saga";
import {
  askForReview,
  clearSelectedOption,
  InAppReviewsActions,
  setModalShown,
  type setSelectedOption,
  submitReview,
} from "./actions";
import { selectInAppReviewData } from "./selectors";
import { isTimeToAsk, withDefaultLimits } from "./showingRules";

const fetchInAppReview = createLocalStorageFetchResourceSaga(Resource.IN_APP_REVIEW, InAppReviewsActions);

/** Asked for by the user, so always shown and never counted. */
const bypassReasons: readonly InAppReviewReason[] = [InAppReviewReason.RATE_US];

function* selectLimits() {
  return withDefaultLimits(yield* select(selectInAppReviewLimits));
}

function* track(event: EventName, parameters: EventParameters): SagaGenerator<void> {
  const action = trackEventAction({ event, parameters: { skipUserLocationTracking: true, ...parameters } });
  yield* spawn(trackEventSaga, action);
}

export function* shouldShowReviewModal(isBypassed: boolean): SagaGenerator<boolean> {
  const data = yield* select(selectInAppReviewData);
  return !data || isBypassed || isTimeToAsk(data, yield* selectLimits(), now());
}

export function* requestReviewSaga({ reason }: ReturnType<typeof askForReview>): SagaGenerator<void> {
  const isBypassed = bypassReasons.includes(reason);
  if (!(yield* call(shouldShowReviewModal, isBypassed))) {
    return;
  }
  yield* track(EventName.REVIEW_REQUEST, { trigger: reason });
  yield* call(navigate, ModalRoutes.REVIEW_FEELING_MODAL);
  if (!isBypassed) {
    yield* put(setModalShown(now()));
  }
}

/** The store already holds the change. */
function* keepReviewData(): SagaGenerator<void> {
  const data = yield* select(selectInAppReviewData);
  yield* call(Storage.storeData, StorageKeys.IN_APP_REVIEW, data);
}

export function* askNativeReviewSaga(): SagaGenerator<void> {
  try {
    if (yield* call(storeReview.isAvailable)) {
      yield* call(storeReview.request);
    }
  } catch (error) {
    ErrorTracker.captureException(error);
  }
}

export function* submitReviewSaga({
  reviewText,
  selectedValue,
}: ReturnType<typeof submitReview>): SagaGenerator<void> {
  const data = yield* select(selectInAppReviewData);
  yield* track(EventName.REVIEW_SUBMIT, {
    reviewText,
    value: selectedValue,
    trigger: data?.reason || undefined,
  });
  // A second quick tap comes when the sheet is gone already.
  if (getCurrentRoute() === ModalRoutes.REVIEW_FEELING_MODAL) {
    yield* call(goBack);
  }
  if (InAppReviewUtils.isNegativeReview(selectedValue)) {
    yield* call(navigate, ModalRoutes.THANKS_FOR_REVIEW_MODAL);
  } else {
    yield* call(askNativeReviewSaga);
  }
  yield* put(clearSelectedOption());
  yield* call(keepReviewData);
}

/** A good answer needs no words. */
export function* setSelectedOptionSaga({ value }: ReturnType<typeof setSelectedOption>): SagaGenerator<void> {
  if (!InAppReviewUtils.isNegativeReview(value)) {
    yield* put(submitReview("", value));
  }
}

/** Asks for a rating after a number of opened ad pages, once in a run of the app. */
export function* watchAdViewImpressions(): SagaGenerator<void> {
  for (let views = 1; ; views += 1) {
    yield* take(InAppReviewsActions.ASK_FOR_REVIEW_AD_VIEW);
    const { adViewCount } = yield* selectLimits();
    if (adViewCount > 0 && views >= adViewCount) {
      yield* call(requestReviewSaga, askForReview(InAppReviewReason.AD_VIEW_IMPRESSION));
      return;
    }
  }
}

export function* inAppReviewSaga(): SagaGenerator<void> {
  yield* fork(contained(watchAdViewImpressions));
  yield* watchLatest(InAppReviewsActions.FETCH, fetchInAppReview);
  yield* watchLatest(InAppReviewsActions.ASK_FOR_REVIEW, requestReviewSaga);
  yield* watchLatest(InAppReviewsActions.SET_MODAL_SHOWN, keepReviewData);
  yield* watchLatest(InAppReviewsActions.SUBMIT_REVIEW, submitReviewSaga);
  yield* watchLatest(InAppReviewsActions.SET_SELECTED_OPTION, setSelectedOptionSaga);
}
