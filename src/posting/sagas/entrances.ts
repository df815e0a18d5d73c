import type { Action } from "redux";
import { selectExcludedCategoriesSlugs } from "src/api";
import { _, select } from "src/core";
import { AdUtils, type DraftAd, type FullAd } from "src/domain";
import {
  getCurrentRoute,
  keepOnlyTabRoutes,
  MainRoutes,
  navigate,
  navigationDispatch,
  replaceLastScreen,
  sellRoutes,
} from "src/navigation";
import { alerts } from "src/platform/alerts";
import { selectManagesAd } from "src/protool/userAgencies";
import { selectIsAccountSuspended, selectIsUserDalmericAgent, selectUserExternalID } from "src/session";
import { EventName, trackEventAction } from "src/tracking";
import { call, put, race, type SagaGenerator, take } from "typed-redux-saga";
import { clearDraftAd, type createAd, DraftAdActions, type editAd } from "../actions";
import { FlowStatus, IN_FORM_BODY } from "../constants";
import { selectDraftAdID, selectFlowStatus } from "../selectors";
import { DRAFT_ENDS, loadDraftAdSaga } from "./loadAd";
import { clearDraftAdSaga } from "./storedDraft";

export function* leaveForTabs(): SagaGenerator<void> {
  yield* call(navigationDispatch, keepOnlyTabRoutes);
}

function* turnAway(title: string, message?: string): SagaGenerator<void> {
  alerts.alert(title, message);
  yield* clearDraftAdSaga();
  yield* leaveForTabs();
}

export function* goToCreateAd({ params }: ReturnType<typeof createAd>): SagaGenerator<void> {
  if (yield* select(selectIsUserDalmericAgent)) {
    yield* turnAway(_("Dalmeric user"), _("Please use Dalmeric to Manage Your Ads."));
  } else if (yield* select(selectIsAccountSuspended)) {
    yield* turnAway(_("Your account was suspended"));
  } else if (yield* select(selectDraftAdID)) {
    // An edit that was left unfinished goes on as an edit: its make and place may be fixed.
    yield* call(navigate, MainRoutes.EDIT_AD_FORM);
  } else {
    yield* call(navigate, MainRoutes.CREATE_AD_FORM, params);
  }
}

interface Obstacle {
  text: string;
  leavesForTabs: boolean;
}

/** Why the loaded ad cannot be edited, if it can't. */
function* findObstacle({ category }: DraftAd, ad: FullAd): SagaGenerator<Obstacle | null> {
  const excluded: readonly string[] = yield* select(selectExcludedCategoriesSlugs);
  const isExcluded = ad.category.some(({ slug }) => excluded.includes(slug));
  const mayEdit =
    AdUtils.canEditAd(ad, yield* select(selectUserExternalID)) || (yield* select(selectManagesAd, ad));
  if (isExcluded || !mayEdit) {
    return { text: _("This ad can't be edited from app."), leavesForTabs: true };
  }
  return category ? null : { text: _("There are no categories available."), leavesForTabs: false };
}

type EditRequest = ReturnType<typeof editAd>;

function* openEditForm({ params, replaceScreen }: EditRequest): SagaGenerator<void> {
  if (yield* select(selectIsAccountSuspended)) {
    yield* turnAway(_("Your account was suspended"));
    return;
  }
  if ((yield* select(selectFlowStatus)) === FlowStatus.STARTED) {
    // A link's waiting screen is a posting route too, but it stands for a new edit.
    if (!replaceScreen && sellRoutes.includes(getCurrentRoute() ?? "")) {
      return;
    }
    yield* put(clearDraftAd());
  }
  const { loaded, wasGivenUp } = yield* race({
    loaded: call(loadDraftAdSaga, params),
    wasGivenUp: take(DRAFT_ENDS),
  });
  const obstacle = loaded && (yield* findObstacle(loaded.draft, loaded.ad));
  const isOnLink = getCurrentRoute() === MainRoutes.EDIT_AD_DEEPLINKING;
  if (obstacle) {
    alerts.alert(_("Edit error"), obstacle.text, [{ text: _("OK") }]);
  }
  const wasLinkLeft = replaceScreen && !isOnLink;
  if (!loaded || obstacle || wasLinkLeft) {
    if (!wasGivenUp) {
      yield* put(clearDraftAd());
    }
    if (isOnLink || obstacle?.leavesForTabs) {
      yield* leaveForTabs();
    }
    return;
  }
  if (replaceScreen) {
    yield* call(navigationDispatch, replaceLastScreen(MainRoutes.EDIT_AD_FORM, params));
  } else {
    yield* call(navigate, MainRoutes.EDIT_AD_FORM, params);
  }
  yield* put(
    trackEventAction({
      event: EventName.PAGE_VIEW,
      parameters: { ...IN_FORM_BODY, flow_type: params.flowType },
    }),
  );
}

const isEditLink = (action: Action): boolean =>
  action.type === DraftAdActions.EDIT_AD && "replaceScreen" in action && action.replaceScreen === true;

/** A second press is ignored while an ad loads; a link takes over, as its waiting screen is up by then. */
export function* goToEditAd(request: EditRequest): SagaGenerator<void> {
  const { link } = yield* race({ opened: call(openEditForm, request), link: take<EditRequest>(isEditLink) });
  if (link) {
    yield* goToEditAd(link);
  }
}
