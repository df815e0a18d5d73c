import { selectRequiredTolvikAuthScheme } from "src/api";
import { SagaContextKeys, TolvikAuthScheme } from "src/core";
import { selectLastRecentLocation } from "src/locations";
import {
  getCurrentRoute,
  hasRouteInStack,
  MainRoutes,
  MainTabRoutes,
  ModalRoutes,
  navigate,
} from "src/navigation";
import { permissions } from "src/platform/permissions";
import { selectSessionAccessToken } from "src/session/selectors";
import { call, delay, getContext, type SagaGenerator, select, takeLatest } from "typed-redux-saga";
import { CloseLoginActions } from "./constants";
import { getLoginShell } from "./shell";
import type { ComputeNextScreenAction } from "./types";

/** Lets the explore tab settle before the bubble that points to the profile. */
const PAUSE_BEFORE_PROFILE_HINT = 2000;

interface LoginSettings {
  disableChooseLocationScreen?: boolean;
}

/** After a sign-up that began on the sign-up screens; answers whether it opened one. */
function* openSignUpResult({ sessionData }: ComputeNextScreenAction): SagaGenerator<boolean> {
  if (!sessionData || !hasRouteInStack(MainRoutes.REGISTER)) {
    return false;
  }
  const { isNewlyRegistered, userProfile } = sessionData;
  const route = isNewlyRegistered ? MainRoutes.COMPLETE_REGISTER : MainRoutes.ALREADY_EXISTING_ACCOUNT;
  yield* call(navigate, route, { name: userProfile.name, email: userProfile.email });
  return true;
}

/** Answers whether the search has a place to start from. */
function* applyRecentLocation(): SagaGenerator<boolean> {
  const settings = yield* getContext<LoginSettings>(SagaContextKeys.SETTINGS);
  if (settings.disableChooseLocationScreen) {
    return true;
  }
  const location = yield* select(selectLastRecentLocation);
  if (!location) {
    return false;
  }
  const { setSearchLocation } = yield* getLoginShell();
  yield* call(setSearchLocation, location);
  return true;
}

/** Decides which screen follows a login, or the closing of its screens. */
export function* computeNextScreenSaga(action: ComputeNextScreenAction): SagaGenerator<void> {
  const notifications = yield* call([permissions, permissions.checkNotifications]);
  const shell = yield* getLoginShell();
  const hasJustSignedUp = Boolean(hasRouteInStack(MainRoutes.COMPLETE_REGISTER));
  // The status may move on meanwhile, as when a new account is given its password.
  const isSignedIn = (yield* select(selectSessionAccessToken)) !== null;
  if (yield* openSignUpResult(action)) {
    return;
  }
  if (notifications !== "granted" && !action.skipMessagingPermissionCheck) {
    shell.goToActivateNotifications();
    return;
  }
  if (!isSignedIn && (yield* select(selectRequiredTolvikAuthScheme)) === TolvikAuthScheme.CAPTCHA) {
    shell.goToCaptchaScreen();
    return;
  }
  const protectedRoute = shell.getProtectedRoute();
  shell.clearProtectedRoute();
  if (protectedRoute && isSignedIn) {
    shell.closeLoginScreen(protectedRoute);
    return;
  }
  if (!(yield* applyRecentLocation())) {
    shell.goToChooseLocation();
    return;
  }
  shell.closeLoginScreen();
  if (hasJustSignedUp) {
    yield* delay(PAUSE_BEFORE_PROFILE_HINT);
    if (getCurrentRoute() === MainTabRoutes.EXPLORE) {
      yield* call(navigate, ModalRoutes.FINISH_SETTING_UP_PROFILE);
    }
  }
}

export function* closeLoginSaga(): SagaGenerator<void> {
  yield* takeLatest(CloseLoginActions.COMPUTE_NEXT_SCREEN, computeNextScreenSaga);
}
