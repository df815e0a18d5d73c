import {
  CommonActions,
  type NavigationAction,
  type NavigationState,
  type RouterConfigOptions,
  StackRouter,
  TabRouter,
} from "@react-navigation/native";
import { onTestFinished } from "vitest";
import { MainRoutes, MainTabRoutes, ModalRoutes, ProtoolRoutes } from "./constants";
import { navigationRef } from "./service";
import { adaptStackRouter } from "./stackRouter";

type Route = NavigationState["routes"][number];
type Screen = Pick<Route, "name" | "params">;
type StateListener = (event: { data: { state: NavigationState } }) => void;

interface Router {
  getInitialState(options: RouterConfigOptions): NavigationState;
  getRehydratedState(state: object, options: RouterConfigOptions): NavigationState;
  getStateForAction(state: object, action: NavigationAction, options: RouterConfigOptions): object | null;
}

interface RecorderOptions {
  identities?: RouterConfigOptions["routeGetIdList"];
  /** Told of each newly focused route, a moment later, as after drawing. */
  onFocus?: (route: Route) => void;
}

const bareRouter = StackRouter({});
const stackRouter: Router = { ...bareRouter, ...adaptStackRouter(bareRouter) };
const modals: readonly string[] = Object.values(ModalRoutes);
const isModal = (name: string) => modals.includes(name);
const tabRouter: Router = TabRouter({ initialRouteName: MainTabRoutes.EXPLORE });

function createNavigator(
  router: Router,
  routeNames: string[],
  identities: RecorderOptions["identities"] = {},
) {
  const options = { routeNames, routeParamList: {}, routeGetIdList: identities };
  const complete = (state?: object) =>
    state ? router.getRehydratedState(state, options) : router.getInitialState(options);
  return {
    complete,
    apply(state: NavigationState, action: NavigationAction): NavigationState | null {
      const next =
        (action.target ?? state.key) === state.key && router.getStateForAction(state, action, options);
      return next ? complete(next) : null;
    },
  };
}

/**
 * Puts the real routers, without any screen, behind `navigate`, `goBack` and the stack actions until the test ends.
 * The stack starts with the given routes.
 */
export function recordNavigation(
  routes: readonly string[] = [MainRoutes.TAB],
  { identities, onFocus }: RecorderOptions = {},
) {
  const stack = createNavigator(
    stackRouter,
    [...Object.values(MainRoutes), ...Object.values(ModalRoutes)],
    identities,
  );
  const tabs = createNavigator(tabRouter, Object.values(MainTabRoutes), identities);
  const followedParams = new WeakSet<object>();

  const protool = createNavigator(stackRouter, Object.values(ProtoolRoutes));
  const nested = new Map<string, typeof tabs>([
    [MainRoutes.TAB, tabs],
    [MainTabRoutes.PROTOOL, protool],
  ]);

  /** A navigator within a route opens on the screen that the route's parameters name. */
  function openNested(route: Route): Route {
    const navigator = nested.get(route.name);
    if (!navigator) {
      return route;
    }
    let inner = navigator.complete(route.state);
    const asked: { screen?: string; params?: object } = route.params ?? {};
    if (asked.screen && !followedParams.has(asked)) {
      followedParams.add(asked);
      inner =
        navigator.apply(inner, CommonActions.navigate(asked.screen, asked.params, { pop: true })) ?? inner;
    }
    return { ...route, state: withNested(inner) };
  }

  const withNested = (root: NavigationState): NavigationState => ({
    ...root,
    routes: root.routes.map(openNested),
  });
  let state = withNested(stack.complete({ routes: routes.map((name) => ({ name })) }));

  function focused(within: NavigationState = state): Route {
    const route = within.routes[within.index] as Route;
    return route.state ? focused(route.state as NavigationState) : route;
  }

  function applyToTabs(action: NavigationAction): NavigationState | null {
    const position = state.routes.findLastIndex(({ name }) => name === MainRoutes.TAB);
    const route = state.routes[position];
    const inner = route && tabs.apply(tabs.complete(route.state), action);
    return inner
      ? {
          ...state,
          index: position,
          routes: [...state.routes.slice(0, position), { ...route, state: inner }],
        }
      : null;
  }

  const apply = (action: NavigationAction) =>
    state.routes[state.index]?.name === MainRoutes.TAB
      ? (applyToTabs(action) ?? stack.apply(state, action))
      : (stack.apply(state, action) ?? (action.type === "NAVIGATE" ? applyToTabs(action) : null));

  const visited: Screen[] = [];
  const listeners = new Set<StateListener>();

  function dispatch(given: NavigationAction | ((current: NavigationState) => NavigationAction)): void {
    const before = focused().key;
    state = withNested(apply(typeof given === "function" ? given(state) : given) ?? state);
    queueMicrotask(() => listeners.forEach((listener) => void listener({ data: { state } })));
    const route = focused();
    if (route.key !== before) {
      visited.push({ name: route.name, params: route.params });
      queueMicrotask(() => focused().key === route.key && onFocus?.(route));
    }
  }

  const container = {
    isReady: () => true,
    getRootState: () => state,
    getState: () => state,
    getCurrentRoute: () => focused(),
    getCurrentOptions: () => (isModal(focused().name) ? { presentation: "containedTransparentModal" } : {}),
    canGoBack: () => apply(CommonActions.goBack()) !== null,
    goBack: () => dispatch(CommonActions.goBack()),
    setParams: (params: object) => dispatch(CommonActions.setParams(params)),
    dispatch,
    addListener(event: string, listener: StateListener) {
      if (event === "state") {
        listeners.add(listener);
      }
      return () => listeners.delete(listener);
    },
    removeListener: (_event: string, listener: StateListener) => listeners.delete(listener),
  };
  Object.assign(navigationRef, { current: container });
  onTestFinished(() => {
    navigationRef.current = null;
  });

  return {
    /** Every screen that came into focus, by opening or by return, the oldest first. */
    visited,
    /** The screen in focus; within the tabs, the open tab. */
    current: (): Screen => ({ name: focused().name, params: focused().params }),
    /** The names on the root stack, from the bottom. */
    stack: () => state.routes.map(({ name }) => name),
  };
}
