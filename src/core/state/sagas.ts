import type { Dispatch } from "redux";
import { type EventChannel, eventChannel } from "redux-saga";
import { type AppStateValue, appLifecycle } from "src/platform/appLifecycle";
import { call, delay, getContext, type SagaGenerator, select as selectFromAny } from "typed-redux-saga";
import { SagaContextKeys } from "../constants";
import type { RootState } from "./types";

export const select: <Args extends unknown[], Value>(
  selector: (state: RootState, ...args: Args) => Value,
  ...args: Args
) => SagaGenerator<Value> = selectFromAny;

interface StoreAccess {
  dispatch: Dispatch;
  getState: () => RootState;
}

type Thunk<Result> = (dispatch: Dispatch, getState: () => RootState) => Result;

/** What is left once sagas, promises and thunks have run. */
type Settled<Result> =
  Result extends Thunk<infer Inner>
    ? Settled<Inner>
    : Result extends Generator<unknown, infer Returned>
      ? Returned
      : Awaited<Result>;

const isThunk = (value: unknown): value is Thunk<unknown> =>
  typeof value === "function" && value.length === 2;

/** Runs an operation, and the store thunk that it may return, and answers the result. */
export function* callThunk<Args extends unknown[], Result>(
  operation: (...args: Args) => Result,
  ...args: Args
): SagaGenerator<Settled<Result>> {
  const { dispatch, getState } = yield* getContext<StoreAccess>(SagaContextKeys.STORE);
  const run = (): unknown => operation(...args);
  const result: unknown = yield* call(run);
  const settled = isThunk(result) ? yield* call(() => result(dispatch, getState)) : result;
  return settled as Settled<Result>;
}

/** Milliseconds. */
const FIRST_PAUSE = 2_000;
const LONGEST_PAUSE = 5 * 60_000;

/** Tries again, less and less often, until it no longer fails: for what a whole session rests on. */
export function* insist(attempt: () => SagaGenerator<unknown>): SagaGenerator<void> {
  for (let pause = FIRST_PAUSE; ; pause = Math.min(2 * pause, LONGEST_PAUSE)) {
    try {
      yield* attempt();
      return;
    } catch {
      yield* delay(pause);
    }
  }
}

/** Emits the app's state each time it changes. */
export function createAppStateChannel(): EventChannel<AppStateValue> {
  let current = appLifecycle.currentState();
  return eventChannel((emit) =>
    appLifecycle.onStateChange((next) => {
      if (next !== current) {
        current = next;
        emit(next);
      }
    }),
  );
}
