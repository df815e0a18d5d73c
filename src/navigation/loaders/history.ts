import type { NavigationState, PartialState } from "@react-navigation/native";
import type { RouteHistory, RouteHistoryEntry } from "./types";

type Route = NavigationState["routes"][number];

const isComplete = (
  state: NavigationState | PartialState<NavigationState> | undefined,
): state is NavigationState => state?.type !== undefined && state.stale === false;

/** The tabs that were left stand before those of the navigator's own history, of which the last one is open. */
function inOrderOfVisits({ type, routes, history = [] }: NavigationState): readonly Route[] {
  const placeOf = ({ key }: Route) => (history as { key: string }[]).findLastIndex((tab) => tab.key === key);
  return type === "stack" ? routes : [...routes].sort((one, other) => placeOf(one) - placeOf(other));
}

/** The screens of the whole tree, the focused one last; navigators give way to what they hold. */
const listScreens = (routes: readonly Route[]): RouteHistoryEntry[] =>
  routes.flatMap(({ key, name, state }) =>
    isComplete(state) ? listScreens(inOrderOfVisits(state)) : [{ key, name }],
  );

/** Adds a visit and forgets closed screens. Those in a tab that was left are still open. */
export function addVisit(
  history: RouteHistory,
  visit: RouteHistoryEntry,
  openRoutes: readonly Route[],
): RouteHistory {
  const visited = new Set([...history, visit].map(({ key }) => key));
  return listScreens(openRoutes).filter(({ key }) => visited.has(key));
}
