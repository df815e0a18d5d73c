import { API, loadResource, ResourceFetchReason, resetResource, selectAPI } from "src/api";
import { _, AdClosingReason, ErrorTracker, Resource, type RootState, select, watchEvery } from "src/core";
import { type Ad, InAppReviewReason, SoldType } from "src/domain";
import { Toast } from "src/generic/toast";
import {
  getCurrentRoute,
  getRootState,
  goBack,
  MainRoutes,
  MainTabRoutes,
  ModalRoutes,
  navigate,
  navigationDispatch,
  replaceLastScreen,
  selectShouldShowProTool,
} from "src/navigation";
import { askForReview } from "src/review/actions";
import { selectUserExternalID } from "src/session";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { type AdClosedAction, type CloseAdAction, MyAdsActions } from "../actions";
import { selectIsFreeAdUndertakingAvailable } from "../selectors";

/** Users of the business tool see their ads there. */
const selectOwnList = (state: RootState) =>
  selectShouldShowProTool(state) ? Resource.AGENCY_ADS : Resource.MY_ADS;

function* refreshList(): SagaGenerator<void> {
  yield* put(loadResource(yield* select(selectOwnList), ResourceFetchReason.USER_REFRESH));
}

/** The tab of my ads loads an emptied list when it shows again; the business tool does not. */
function* dropList(): SagaGenerator<void> {
  const list = yield* select(selectOwnList);
  yield* put(resetResource(list));
  if (list === Resource.AGENCY_ADS) {
    yield* refreshList();
  }
}

export function* markAsSoldSaga(ad: Ad, soldType: SoldType | undefined): SagaGenerator<void> {
  yield* dropList();
  if (soldType !== SoldType.OUTSIDE_KIVO && (yield* select(selectIsFreeAdUndertakingAvailable, ad))) {
    navigationDispatch(replaceLastScreen(MainRoutes.FREE_AD_UNDERTAKING_PAYMENT, { ad }));
  } else {
    goBack();
    yield* put(askForReview(InAppReviewReason.AD_SOLD));
  }
}

export function* deactivateAdSaga(ad: Ad): SagaGenerator<void> {
  if (yield* select(selectIsFreeAdUndertakingAvailable, ad)) {
    yield* dropList();
    navigate(MainRoutes.FREE_AD_UNDERTAKING_PAYMENT, { ad });
  } else {
    yield* refreshList();
  }
}

function* goOnAfter({ ad, reason, soldType }: CloseAdAction): SagaGenerator<void> {
  if (reason === AdClosingReason.SOLD) {
    yield* markAsSoldSaga(ad, soldType);
  } else if (reason === AdClosingReason.DEACTIVATE) {
    yield* deactivateAdSaga(ad);
  } else {
    const screen = (yield* select(selectShouldShowProTool)) ? MainTabRoutes.PROTOOL : MainTabRoutes.MY_ADS;
    navigate(MainRoutes.TAB, { screen });
    yield* refreshList();
  }
}

function* refreshAdPage({ ad: { externalID }, reason }: CloseAdAction): SagaGenerator<void> {
  const isShown = yield* select((state) => state.ad.data?.externalID === externalID);
  if (isShown && reason !== AdClosingReason.DELETE) {
    yield* put(loadResource(Resource.AD, ResourceFetchReason.BACKGROUND_REFRESH, { externalID }));
  }
}

const topScreen = () => getRootState()?.routes.at(-1)?.key;

export function* closeAd(action: CloseAdAction): SagaGenerator<void> {
  const user = yield* select(selectUserExternalID);
  yield* put({ type: MyAdsActions.CLOSE_START });
  Toast.show({ type: "info", text2: _("Deactivating ad ..."), autoHide: false });
  if (getCurrentRoute() === ModalRoutes.SOLD_OUTSIDE) {
    goBack();
  }
  const startedOn = topScreen();
  try {
    const api = yield* selectAPI(API.KORDA);
    yield* call([api, api.closeAd], action);
  } catch (error) {
    yield* put({ type: MyAdsActions.SET_CREATION_ERROR, error });
    Toast.show({ type: "error", text1: "Oops!", text2: _("Something is wrong but we're on it.") });
    ErrorTracker.captureException(error);
    // When only the answer got lost, the ad is closed all the same.
    yield* refreshList();
    return;
  }
  Toast.hide();
  if ((yield* select(selectUserExternalID)) !== user) {
    return;
  }
  yield* put<AdClosedAction>({
    type: MyAdsActions.CLOSE_SUCCESS,
    adExternalID: action.ad.externalID,
    reason: action.reason,
  });
  yield* refreshAdPage(action);
  // Whoever has gone elsewhere meanwhile stays there.
  yield* topScreen() === startedOn ? goOnAfter(action) : refreshList();
}

/** An ad that is being closed takes no second order; other ads do. */
export function* closeAdSaga(): SagaGenerator<void> {
  const closing = new Set<string>();
  yield* watchEvery(MyAdsActions.CLOSE, function* closeOnce(action: CloseAdAction) {
    const { externalID } = action.ad;
    if (closing.has(externalID)) {
      return;
    }
    closing.add(externalID);
    try {
      yield* closeAd(action);
    } finally {
      closing.delete(externalID);
    }
  });
}
