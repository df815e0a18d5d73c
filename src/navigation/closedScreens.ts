import type { NativeStackNavigatorProps } from "@react-navigation/native-stack";

interface Screens {
  routes: readonly { key?: string; state?: Screens }[];
}

const isOpen = (key: string, { routes }: Screens): boolean =>
  routes.some((route) => route.key === key || (route.state && isOpen(key, route.state)));

const closingActions: readonly string[] = ["GO_BACK", "POP"];

/**
 * Taps that wait while a phone is busy arrive together, with nothing drawn in between: a screen that the first one has closed
 * must not close the one beneath with the next.
 */
export const ignoreClosedScreens: NativeStackNavigatorProps["UNSTABLE_router"] = ({ getStateForAction }) => ({
  getStateForAction: (state, action, options) =>
    action.source && closingActions.includes(action.type) && !isOpen(action.source, state)
      ? state
      : getStateForAction(state, action, options),
});
