import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
  StackActions,
} from "@react-navigation/native";
import { appLifecycle } from "src/platform/appLifecycle";

export type RouteParams = Record<string, unknown>;
/** Builds an action from the state of the root stack. */
export type ActionBuilder = (state: NavigationState) => NavigationAction;

/** The one reference to the navigation container, for code that has no screen at hand. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

function dispatchOnRoot(action: NavigationAction | ActionBuilder): void {
  const state = navigationRef.getRootState();
  if (typeof action !== "function") {
    navigationRef.dispatch(action);
  } else if (state) {
    navigationRef.dispatch({ ...action(state), target: state.key });
  }
}

/** Keeps a navigation that was asked for before the container was ready; the last one wins and runs once. */
export class InitialNavigationService {
  private _navigated = false;
  private _action: NavigationAction | ActionBuilder | undefined;

  set action(action: NavigationAction | ActionBuilder) {
    this._action = action;
  }

  isInitialRoute(): boolean {
    return !this._navigated && this._action !== undefined;
  }

  navigate(): void {
    if (this._action) {
      dispatchOnRoot(this._action);
      this._navigated = true;
      this.hideBootSplash({ fade: true });
    }
  }

  hideBootSplash(options?: { fade?: boolean }): void {
    appLifecycle.hideSplash(options);
  }
}

export const initialNavigationService = new InitialNavigationService();

/** Returns to the route when it is open already, wherever in the tree it stands. */
export function navigate(name: string, params?: RouteParams, key?: string): void {
  if (!navigationRef.isReady()) {
    return;
  }
  if (!key) {
    navigationRef.dispatch(CommonActions.navigate({ name, params, pop: true }));
    return;
  }
  const routes = navigationRef.getRootState()?.routes ?? [];
  const open = routes.findIndex((route) => route.key === key);
  if (open < 0) {
    navigationRef.dispatch((state) =>
      CommonActions.reset({
        ...state,
        routes: [...state.routes, { key, name, params }],
        index: state.routes.length,
      }),
    );
  } else if (open < routes.length - 1) {
    navigationRef.dispatch(StackActions.pop(routes.length - 1 - open));
  }
}

export function goBack(): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) {
    navigationRef.goBack();
  }
}

export function navigationDispatch(action: NavigationAction | ActionBuilder): void {
  if (navigationRef.isReady()) {
    dispatchOnRoot(action);
  } else {
    initialNavigationService.action = action;
  }
}

export function getCurrentRoute(): string | undefined {
  return navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
}

export function resetParamsForCurrentRoute(params: RouteParams): void {
  if (navigationRef.isReady()) {
    navigationRef.setParams(params);
  }
}

export function getRootState(): NavigationState | undefined {
  return navigationRef.isReady() ? navigationRef.getRootState() : undefined;
}

export function hasRouteInStack(name: string) {
  return getRootState()?.routes.find((route) => route.name === name);
}
