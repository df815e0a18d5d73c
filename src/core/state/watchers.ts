import type { Action } from "redux";
import type { TakeableChannel, Task } from "redux-saga";
import { call, debounce, type SagaGenerator, takeEvery, takeLatest, takeLeading } from "typed-redux-saga";
import { ErrorTracker, type ReportTags } from "../errors";

/** The same saga, whose failure is reported and costs no more than itself. For `spawn`, `fork` and `all`. */
export const contained = <Args extends unknown[]>(saga: (...args: Args) => unknown, tags?: ReportTags) =>
  function* (...args: Args): SagaGenerator<void> {
    try {
      // `call` also catches what the saga's own forks throw.
      yield* call(saga, ...args);
    } catch (error) {
      ErrorTracker.captureException(error, tags);
    }
  };

type TypeOf<Taken> = Taken extends Action<infer Type> ? Type : string;

/** What wakes a worker: action types that it accepts, a test on actions, or a channel of what it takes. */
type Source<Taken> =
  TypeOf<Taken> | readonly TypeOf<Taken>[] | ((action: Action) => boolean) | TakeableChannel<Taken>;

type Worker<Taken> = (taken: Taken) => unknown;

/** The library has one overload for each kind of source and checks none against the worker. */
type Helper = <Taken>(source: Source<Taken>, worker: Worker<Taken>) => SagaGenerator<Task>;

const createWatcher =
  (helper: Helper) =>
  <Taken>(source: Source<NoInfer<Taken>>, worker: Worker<Taken>, tags?: ReportTags): SagaGenerator<Task> =>
    helper(source, contained(worker, tags));

/* Every watcher runs in the background, reports a worker's error under the given tags, and goes on. */

/** Starts a worker for each action. */
export const watchEvery = createWatcher(takeEvery as Helper);

/** A new action cancels the worker that still runs. */
export const watchLatest = createWatcher(takeLatest as Helper);

/** Actions are ignored while a worker runs. */
export const watchLeading = createWatcher(takeLeading as Helper);

/** Actions on one thing are ignored while the worker for it runs; those on other things have workers of their own. */
export function* watchLeadingOfEach<Taken>(
  source: Source<NoInfer<Taken>>,
  nameOf: (taken: Taken) => string,
  worker: Worker<Taken>,
  tags?: ReportTags,
): SagaGenerator<Task> {
  const busy = new Set<string>();
  return yield* watchEvery(
    source,
    function* workOnce(taken: Taken) {
      const name = nameOf(taken);
      if (busy.has(name)) {
        return;
      }
      busy.add(name);
      try {
        yield* call(worker, taken);
      } finally {
        busy.delete(name);
      }
    },
    tags,
  );
}

/** Starts a worker with the last action, once none has come for that many milliseconds. */
export function watchDebounced<Taken>(
  milliseconds: number,
  source: Source<NoInfer<Taken>>,
  worker: Worker<Taken>,
  tags?: ReportTags,
): SagaGenerator<Task> {
  return createWatcher(debounce.bind(null, milliseconds) as Helper)(source, worker, tags);
}
