import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const { reducer: userRolesReducer, actions: UserRolesActions } = createResourceReducer(
  Resource.USER_ROLES,
);
