export { useReduxSnapshot, useStableValueSelector } from "./hooks";
export { type RunSaga, SagaRunnerContext, useRunSaga } from "./sagaRunner";
export { callThunk, createAppStateChannel } from "./sagas";
export { contained, watchDebounced, watchEvery, watchLatest, watchLeading } from "./watchers";
