import { ErrorTracker } from "src/core";
import { all, call, delay, race, type SagaGenerator, take } from "typed-redux-saga";
import { getRootState } from "../service";
import { NavigationAnimationEndChanel } from "./channels";
import { addVisit } from "./history";
import type { FocusedRoute, RouteHistory, RouteLoader, RouteLoaderEntry } from "./types";

const LONGEST_TRANSITION = 1500;

const registry = new Map<string, readonly RouteLoader[]>();
let visited: RouteHistory = [];

function* waitForTransition(): SagaGenerator<void> {
  yield* race({ end: take(NavigationAnimationEndChanel), timeout: delay(LONGEST_TRANSITION) });
}

function* runLoader(
  route: FocusedRoute,
  { worker, options = {} }: RouteLoader,
  history: RouteHistory,
  isReturn: boolean,
): SagaGenerator<void> {
  const { runAfterInteraction, runOnBackAction } = options;
  const params = route.params ?? {};
  const runsOnReturn =
    typeof runOnBackAction === "function" ? yield* call(runOnBackAction, history, params) : runOnBackAction;
  if (isReturn && !runsOnReturn) {
    return;
  }
  if (runAfterInteraction) {
    yield* waitForTransition();
  }
  yield* call(worker, params, history);
}

/** A failing loader keeps neither its neighbours nor later routes from loading theirs. Answers whether it did its work. */
function* runContained(...loader: Parameters<typeof runLoader>): SagaGenerator<boolean> {
  try {
    yield* call(runLoader, ...loader);
    return true;
  } catch (error) {
    const [{ name }] = loader;
    ErrorTracker.captureException(error, { errorSource: "route-loader", route: name });
    return false;
  }
}

/** Which sagas load the data of which route. */
export const LoadersRegistry = {
  get: (route: string): readonly RouteLoader[] | undefined => registry.get(route),

  register(route: string, loaders: readonly RouteLoader[]): void {
    registry.set(route, loaders);
  },

  /** A route with a loader that failed counts as not visited, so that coming back to it tries again. */
  *run(route: FocusedRoute): SagaGenerator<void> {
    const loaders = registry.get(route.name) ?? [];
    const isReturn = visited.some(({ key }) => key === route.key);
    const history = visited;
    const outcomes = yield* all(
      loaders.map((loader) => call(runContained, route, loader, history, isReturn)),
    );
    if (outcomes.every(Boolean)) {
      visited = addVisit(visited, route, getRootState()?.routes ?? []);
    }
  },
};

/** Where a route has two entries, the later one counts. */
export function registerLoaders(entries: readonly RouteLoaderEntry[]): void {
  for (const entry of entries) {
    const loaders = "loaders" in entry ? entry.loaders : [{ worker: entry.loader, options: entry.options }];
    LoadersRegistry.register(entry.route, loaders as readonly RouteLoader[]);
  }
}
