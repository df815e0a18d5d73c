import type { NavigationState, PartialState } from "@react-navigation/native";
import { isTabRoute } from "../tabRoutes";
import type { RouteHistory, RouteHistoryEntry } from "./types";

type Route = NavigationState["routes"][number];

const isComplete = (
  state: NavigationState | PartialState<NavigationState> | undefined,
): state is NavigationState => state?.type !== undefined && state.stale === false;

/** The tabs that were visited, not all that there are. */
function visitedRoutes({ type, routes, history = [] }: NavigationState): readonly Route[] {
  return type === "stack"
    ? routes
    : (history as { key: string }[]).flatMap(({ key }) => routes.find((route) => route.key === key) ?? []);
}

/** The routes of the whole tree in their order; navigators give way to what they hold. */
export const computeRouterHistory = (routes: readonly Route[]): RouteHistoryEntry[] =>
  routes.flatMap(({ key, name, state }) =>
    isComplete(state) ? computeRouterHistory(visitedRoutes(state)) : [{ key, name }],
  );

const isIn =
  (history: RouteHistory) =>
  ({ key }: RouteHistoryEntry) =>
    history.some((entry) => entry.key === key);

/** Forgets closed screens, keeps the tabs that were left, and adds the newest route. */
export function mergeHistory(known: RouteHistory, current: RouteHistory): RouteHistory {
  const leftTabs = known.filter((entry) => !isIn(current)(entry) && isTabRoute(entry.name));
  const added = current.filter((entry) => !isIn(known)(entry));
  return [...leftTabs, ...current.filter(isIn(known)), ...added.slice(-1)];
}

/** For a route whose loaders end after the user has gone on: the screens visited meanwhile stay visited. */
export function addLateVisit(
  known: RouteHistory,
  { key, name }: RouteHistoryEntry,
  open: RouteHistory,
): RouteHistory {
  const all = [...known.filter((entry) => entry.key !== key), { key, name }];
  return mergeHistory(all, open.filter(isIn(all)));
}
