import { CommonActions, type NavigationAction, type NavigationState } from "@react-navigation/native";
import { MainRoutes } from "../constants";
import type { ActionBuilder, ParamsArgument, RouteName, RouteParams } from "../types";

export interface NewRoute {
  name: string;
  /** Left out, the route gets a fresh key. */
  key?: string;
  params?: RouteParams;
  state?: { routes: { name: string; params?: RouteParams }[]; index?: number };
}

type Route = NavigationState["routes"][number] | NewRoute;

export const keyedByName = <Name extends RouteName>(
  name: Name,
  ...[params]: ParamsArgument<Name>
): NewRoute => ({
  key: name,
  name,
  ...(params ? { params } : {}),
});

const tabRoute = keyedByName(MainRoutes.TAB);

/** A reset to the same navigator with other routes, the last one focused. Without any route the stack stays as it was. */
export function withRoutes(state: NavigationState, routes: readonly Route[]): NavigationAction {
  const kept = routes.length > 0 ? routes : state.routes;
  return CommonActions.reset({ ...state, routes: kept as NavigationState["routes"], index: kept.length - 1 });
}

/** Applies a reset to the stack up to the route with the key. What was opened above it since stays on top. */
export const rewriteUpTo =
  (key: string, action: NavigationAction | ActionBuilder): ActionBuilder =>
  (state) => {
    const end = state.routes.findIndex((route) => route.key === key) + 1;
    const lower = { ...state, routes: state.routes.slice(0, end), index: end - 1 };
    const { routes } = (typeof action === "function" ? action(lower) : action).payload as NavigationState;
    return withRoutes(state, [...routes, ...state.routes.slice(end)]);
  };

interface Rewrite {
  drop: ReadonlySet<string> | ((name: string) => boolean);
  append?: readonly NewRoute[];
  /** Puts the tabs at the bottom when nothing else is left there. */
  tabFallback?: boolean;
}

/** The rewrite behind most stack actions: drops the screens of a finished flow and puts the next one on top. */
export function rewrite(
  state: NavigationState,
  { drop, append = [], tabFallback = false }: Rewrite,
): NavigationAction {
  const isDropped = typeof drop === "function" ? drop : (name: string) => drop.has(name);
  // A key cannot stand on the stack twice.
  const newKeys = new Set(append.map(({ key }) => key));
  const kept: Route[] = state.routes.filter(({ name, key }) => !isDropped(name) && !newKeys.has(key));
  if (kept.length === 0 && tabFallback) {
    kept.push(tabRoute);
  }
  return withRoutes(state, [...kept, ...append]);
}

/** One route alone on the root stack, wherever the focus is. */
export function resetToScreenAction<Name extends RouteName>(
  name: Name,
  ...params: ParamsArgument<Name>
): ActionBuilder {
  return () => CommonActions.reset({ index: 0, routes: [keyedByName(name, ...params)] });
}
