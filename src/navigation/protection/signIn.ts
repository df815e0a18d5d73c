import { createResourceSelector } from "src/api";
import { Resource } from "src/core";
import type { StateWithSession } from "src/session/types";
import { selectUserProfile } from "src/session/user/selectors";
import { MainRoutes, ProtectedRoutes } from "../constants";

const selectRememberedAccounts = createResourceSelector(Resource.LOCAL_SAVED_ACCOUNTS);

/** Where people sign in on this device. */
export const selectSignInRoute = (state: object) =>
  selectRememberedAccounts(state)?.length ? MainRoutes.LOCAL_SAVED_ACCOUNTS : MainRoutes.LOGIN;

/** Whether somebody has to sign in before the route opens. */
export const selectNeedsSignIn = (state: StateWithSession, name: string): boolean =>
  ProtectedRoutes.includes(name) && !selectUserProfile(state);
