/**
 * Checks whether a subject lists a role; a missing subject and a missing or null list both count
 * as not having it.
 */
interface WithRoles<Role extends string> {
  roles?: readonly Role[] | null;
}

export const hasRole = <Role extends string>(
  subject: WithRoles<Role> | null | undefined,
  role: Role,
): boolean => subject?.roles?.includes(role) ?? false;
