export { useReduxSnapshot, useSelector, useStableValueSelector, useStore } from "./hooks";
export { type RunSaga, SagaRunnerContext, useRunSaga } from "./sagaRunner";
export { callThunk, createAppStateChannel, insist, select } from "./sagas";
export { takeMultiLatest } from "./takeMultiLatest";
export type { RootState } from "./types";
export {
  contained,
  watchDebounced,
  watchEvery,
  watchLatest,
  watchLeading,
  watchLeadingOfEach,
} from "./watchers";
