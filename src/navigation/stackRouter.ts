import type { NativeStackNavigatorProps } from "@react-navigation/native-stack";
import { v4 as createUUID } from "uuid";

interface Screens {
  routes: readonly { name: string; key?: string; state?: Screens }[];
}

const isOpen = (key: string, { routes }: Screens): boolean =>
  routes.some((route) => route.key === key || (route.state && isOpen(key, route.state)));

const closingActions: readonly string[] = ["GO_BACK", "POP"];

/**
 * Phones take an open screen that moves up out of its place and put it back, which leaves a picture of it that reacts to
 * nothing. It opens anew instead.
 */
function withoutMoves<Next extends Screens>(before: Screens, next: Next): Next {
  const places = new Map(before.routes.map(({ key }, place) => [key, place]));
  let highest = -1;
  const routes = next.routes.map((route) => {
    const place = places.get(route.key) ?? highest;
    highest = Math.max(highest, place);
    return place < highest ? { ...route, key: `${route.name}-${createUUID()}` } : route;
  });
  return routes.some(({ key }, place) => key !== next.routes[place]?.key) ? { ...next, routes } : next;
}

/**
 * Taps that wait while a phone is busy arrive together, with nothing drawn in between: a screen that the first one has closed
 * must not close the one beneath with the next.
 */
export const adaptStackRouter: NonNullable<NativeStackNavigatorProps["UNSTABLE_router"]> = ({
  getStateForAction,
}) => ({
  getStateForAction(state, action, options) {
    if (action.source && closingActions.includes(action.type) && !isOpen(action.source, state)) {
      return state;
    }
    const next = getStateForAction(state, action, options);
    return next && withoutMoves(state, next);
  },
});
