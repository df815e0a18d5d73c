import {
  type NavigationProp,
  type ParamListBase,
  useNavigation as useKitNavigation,
} from "@react-navigation/native";
import { useState } from "react";
import { i18n, useStore } from "src/core";
import type { StateWithSession } from "src/session/types";
import { selectRestrictedProfileConfig } from "src/session/user/selectors";
import { loginRoutes } from "../constants";
import { getRootState, locateRoute, navigationDispatch } from "../service";
import { closeLoginScreenAction } from "../stackActions";
import type { ParamsArgument, RouteName, RouteParams, RouteTarget } from "../types";
import { checkRestrictedRoutes } from "./checkRestrictedRoutes";
import { clearProtectedRoute } from "./protectedRoute";
import { selectNeedsSignIn, selectSignInRoute } from "./signIn";

interface NavigateOptions {
  merge?: boolean;
  pop?: boolean;
}

interface ProtectedNavigate {
  <Name extends RouteName>(name: Name, ...rest: ParamsArgument<Name, [options: NavigateOptions]>): void;
  (target: RouteTarget): void;
}

type Navigation = Pick<NavigationProp<ParamListBase>, "navigate">;

export type ProtectedNavigation<Wrapped extends Navigation = NavigationProp<ParamListBase>> = Omit<
  Wrapped,
  "navigate"
> & { navigate: ProtectedNavigate };

function decideRoute(name: string, state: StateWithSession): string {
  const allowed = checkRestrictedRoutes(name, i18n, selectRestrictedProfileConfig(state));
  return allowed === name && selectNeedsSignIn(state, name) ? selectSignInRoute(state) : allowed;
}

/**
 * Signing in that begins here is not for the page that an earlier link asked for. And returning to a login that a link has
 * covered would close the pages from which the person asks to sign in.
 */
export function prepareSignIn(): void {
  const isLogin = getRootState()?.routes.map(({ name }) => loginRoutes.includes(name)) ?? [];
  if (isLogin.at(-1)) {
    return;
  }
  clearProtectedRoute();
  if (isLogin.includes(true)) {
    navigationDispatch((state) => closeLoginScreenAction(state));
  }
}

const isTarget = (value: unknown): value is RouteTarget =>
  typeof value === "object" && value !== null && "name" in value;

function protect<Wrapped extends Navigation>(
  navigation: Wrapped,
  getState: () => StateWithSession,
): ProtectedNavigation<Wrapped> {
  const open = (name: string, params?: RouteParams, options?: NavigateOptions) => {
    const target = locateRoute(decideRoute(name, getState()), params);
    if (loginRoutes.includes(target.name)) {
      prepareSignIn();
    }
    navigation.navigate(target.name, target.params, { pop: true, ...options });
  };
  const navigate = (target: string | RouteTarget, params?: RouteParams, options?: NavigateOptions) => {
    if (typeof target === "string") {
      open(target, params, options);
    } else if (isTarget(target)) {
      open(target.name, target.params);
    } else {
      navigation.navigate(target);
    }
  };
  return { ...navigation, navigate };
}

/** The navigation object with the rules that close routes to some people. Stays the same for the component's life. */
export function useProtectedNavigation<Wrapped extends Navigation>(
  navigation: Wrapped,
): ProtectedNavigation<Wrapped> {
  const { getState } = useStore();
  const [protectedNavigation] = useState(() => protect(navigation, getState));
  return protectedNavigation;
}

export const useNavigation = (): ProtectedNavigation =>
  useProtectedNavigation(useKitNavigation<NavigationProp<ParamListBase>>());
