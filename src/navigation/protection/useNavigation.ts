import {
  type NavigationProp,
  type ParamListBase,
  useNavigation as useKitNavigation,
} from "@react-navigation/native";
import { useState } from "react";
import { useStore } from "react-redux";
import { selectRestrictedProfileConfig } from "src/account/user/selectors";
import { i18n } from "src/core";
import type { StateWithSession } from "src/session/types";
import { locateRoute, type RouteParams } from "../service";
import { checkRestrictedRoutes } from "./checkRestrictedRoutes";
import { selectNeedsSignIn, selectSignInRoute } from "./signIn";

interface Target {
  name: string;
  params?: RouteParams;
}

interface NavigateOptions {
  merge?: boolean;
  pop?: boolean;
}

interface ProtectedNavigate {
  (name: string, params?: RouteParams, options?: NavigateOptions): void;
  (target: Target): void;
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

const isTarget = (value: unknown): value is Target =>
  typeof value === "object" && value !== null && "name" in value;

function protect<Wrapped extends Navigation>(
  navigation: Wrapped,
  getState: () => StateWithSession,
): ProtectedNavigation<Wrapped> {
  const open = (name: string, params?: RouteParams, options?: NavigateOptions) => {
    const target = locateRoute(decideRoute(name, getState()), params);
    navigation.navigate(target.name, target.params, { pop: true, ...options });
  };
  const navigate = (target: string | Target, params?: RouteParams, options?: NavigateOptions) => {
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
  const { getState } = useStore<StateWithSession>();
  const [protectedNavigation] = useState(() => protect(navigation, getState));
  return protectedNavigation;
}

export const useNavigation = (): ProtectedNavigation =>
  useProtectedNavigation(useKitNavigation<NavigationProp<ParamListBase>>());
