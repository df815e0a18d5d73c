import { fork, type SagaGenerator, take } from "typed-redux-saga";
import { NavigationChannel } from "./channels";
import { LoadersRegistry } from "./LoadersRegistry";

/** Runs the loaders of each newly focused route; the runs may overlap. */
export function* navigationSaga(): SagaGenerator<void> {
  while (true) {
    yield* fork(LoadersRegistry.run, yield* take(NavigationChannel));
  }
}
