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

/** What the identity server calls somebody who has given no name. */
export const DEFAULT_USER_NAME = "Kivo User";

export const EditProfileActions = {
  SUBMIT_PROFILE: "EDIT_PROFILE/SUBMIT",
  VERIFY_DONE: "EDIT_PROFILE/VERIFY_DONE",
  TAKE_PHOTO: "EDIT_PROFILE/TAKE_PHOTO",
  CHOOSE_PHOTO_FROM_GALLERY: "EDIT_PROFILE/CHOOSE_PHOTO_FROM_GALLERY",
  REMOVE_PHOTO: "EDIT_PROFILE/REMOVE_PHOTO",
} as const;
export type EditProfileActions = (typeof EditProfileActions)[keyof typeof EditProfileActions];
