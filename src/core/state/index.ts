export { useReduxSnapshot, useStableValueSelector } from "./hooks";
export { callThunk, createAppStateChannel } from "./sagas";
