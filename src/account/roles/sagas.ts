import { createKordaFetchResourceSaga } from "src/api";
import { Resource, watchLatest } from "src/core";
import type { SagaGenerator } from "typed-redux-saga";
import { UserRolesActions } from "./reducer";

const fetchUserRoles = createKordaFetchResourceSaga(Resource.USER_ROLES, UserRolesActions);

export function* userRolesSaga(): SagaGenerator<void> {
  yield* watchLatest(UserRolesActions.FETCH, fetchUserRoles);
}
