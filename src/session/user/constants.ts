import { RealmRoles } from "src/domain";

export const PRO_ADMIN_ROLES: readonly RealmRoles[] = [RealmRoles.PRO_ADMIN_AGENT];

export const PRO_AGENT_ROLES: readonly RealmRoles[] = [RealmRoles.PRO_AGENT];

export const AGENT_ROLES: readonly RealmRoles[] = [
  RealmRoles.ADMIN_AGENT,
  RealmRoles.AGENT,
  RealmRoles.PRO_ADMIN_AGENT,
  RealmRoles.PRO_AGENT,
  RealmRoles.PRO_OWNER_AGENT,
];

/** May use the business tool. */
export const PROTOOL_ROLES: readonly RealmRoles[] = [
  RealmRoles.PRO_ADMIN_AGENT,
  RealmRoles.PRO_OWNER_AGENT,
  RealmRoles.PRO_AGENT,
];

export const DALMERIC_ROLES: readonly RealmRoles[] = [
  RealmRoles.DALMERIC_AGENT,
  RealmRoles.DALMERIC_ADMIN_AGENT,
  RealmRoles.DALMERIC_OWNER_AGENT,
];
