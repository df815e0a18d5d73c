import { ErrorTracker } from "src/core";
import type { SagaGenerator } from "typed-redux-saga";

/** The same saga, whose failure costs no more than itself. */
export const contained = <Args extends unknown[]>(saga: (...args: Args) => SagaGenerator<unknown>) =>
  function* (...args: Args): SagaGenerator<void> {
    try {
      yield* saga(...args);
    } catch (error) {
      ErrorTracker.captureException(error);
    }
  };
