import { ErrorTracker } from "src/core";
import { call, fork, type SagaGenerator, take } from "typed-redux-saga";
import { NavigationChannel } from "./channels";
import { LoadersRegistry } from "./LoadersRegistry";
import type { FocusedRoute } from "./types";

/** A failing loader must not keep later routes from loading theirs. */
export function* navigationStateChangeSaga(route: FocusedRoute): SagaGenerator<void> {
  try {
    yield* call(LoadersRegistry.run, route);
  } catch (error) {
    ErrorTracker.captureException(error, { errorSource: "route-loader", route: route.name });
  }
}

/** Runs the loaders of each newly focused route; the runs may overlap. */
export function* navigationSaga(): SagaGenerator<void> {
  while (true) {
    yield* fork(navigationStateChangeSaga, yield* take(NavigationChannel));
  }
}
