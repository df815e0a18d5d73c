export * from "./hooks";
export { fetchRemoteConfig, RemoteConfigActions, remoteConfigReducer, remoteConfigSaga } from "./sagas";
export * from "./selectors";
export { transformRemoteConfig } from "./transform";
export type * from "./types";
