import { Resource, watchLatest } from "src/core";
import type { SagaGenerator } from "typed-redux-saga";
import { createKordaFetchResourceSaga, createResourceReducer } from "../resource";
import { transformRemoteConfig } from "./transform";

export const { reducer: remoteConfigReducer, actions: RemoteConfigActions } = createResourceReducer(
  Resource.REMOTE_CONFIG,
);

export const fetchRemoteConfig = createKordaFetchResourceSaga(Resource.REMOTE_CONFIG, RemoteConfigActions, {
  transformer: transformRemoteConfig,
});

export function* remoteConfigSaga(): SagaGenerator<void> {
  yield* watchLatest(RemoteConfigActions.FETCH, fetchRemoteConfig);
}
