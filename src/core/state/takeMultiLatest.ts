import type { Task } from "redux-saga";
import { cancel, fork, type SagaGenerator, take } from "typed-redux-saga";
import { contained } from "./watchers";

interface TypedAction {
  type: string;
}
// Each worker reads the fields of its own action.
type Worker = (action: never) => SagaGenerator<unknown>;

function* watch(types: readonly string[], workers: Readonly<Record<string, Worker>>): SagaGenerator<never> {
  let latest: Task | undefined;
  while (true) {
    const action = yield* take<TypedAction>([...types]);
    if (latest) {
      yield* cancel(latest);
    }
    const worker = workers[action.type];
    latest = worker && (yield* fork(contained(worker), action as never));
  }
}

/**
 * Watches in the background. The action types share one running worker: an action of any of them cancels it and starts the
 * worker of its own type, if it has one.
 */
export function* takeMultiLatest(
  types: readonly string[],
  workers: Readonly<Record<string, Worker>>,
): SagaGenerator<Task> {
  return yield* fork(watch, types, workers);
}
