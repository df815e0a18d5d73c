import { createResourceSelector } from "src/api";
import { EMPTY_ARRAY, Resource } from "src/core";

/** What the backend allows the user, such as "allows_delivery". The identity server's roles are in the user's profile. */
export const selectUserRoles = createResourceSelector(Resource.USER_ROLES, EMPTY_ARRAY);
