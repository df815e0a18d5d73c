export * from "./actions";
export { FlowStatus, FreeAdUndertakingActions, UpsertAdError } from "./constants";
export * from "./hooks";
export * from "./limits";
export * from "./reducer";
export * from "./selectors";
export type * from "./types";
export { isUpsertAdErrorRetryable } from "./upsertErrors";
