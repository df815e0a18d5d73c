import { createContext, useContext } from "react";
import type { Saga, Task } from "redux-saga";

export type RunSaga = <S extends Saga>(saga: S, ...args: Parameters<S>) => Task;

/** Lets a component run a saga on the app's store and wait for its end. */
export const SagaRunnerContext = createContext<RunSaga>(() => {
  throw new Error("Sagas run inside the app's provider only.");
});

export const useRunSaga = (): RunSaga => useContext(SagaRunnerContext);
