import isEqual from "fast-deep-equal";
import { createSelector } from "reselect";
import { EMPTY_ARRAY } from "src/core";
import { RealmRoles, UserState } from "src/domain";
import { selectSessionCompleteUserProfile, selectSessionUserProfile } from "src/session/selectors";
import type { CompleteUserProfile, SessionUserProfile, StateWithSession } from "src/session/types";
import { AGENT_ROLES, DALMERIC_ROLES, PRO_ADMIN_ROLES, PRO_AGENT_ROLES, PROTOOL_ROLES } from "./constants";
import type { RestrictedProfileConfig, UserProfile } from "./types";

/** The identity server tells birthdays in seconds. Nothing for one that can't be read. */
export function readBirthday(claim = ""): Date | undefined {
  const birthday = new Date(Number.parseInt(claim, 10) * 1000);
  return Number.isNaN(birthday.getTime()) ? undefined : birthday;
}

function createUserProfile(
  claims: SessionUserProfile,
  completeProfile: CompleteUserProfile | null,
): UserProfile {
  return {
    sessionID: claims.sid ?? claims.session_state,
    externalID: claims.external_id,
    name: claims.name,
    description: claims.description,
    email: claims.email,
    phoneNumber: claims.phone_number,
    isPhoneNumberVerified: Boolean(claims.phone_number),
    identityProviders: claims.identity_providers as UserProfile["identityProviders"],
    additionalPhoneNumbers: claims.additional_phone_number,
    state: claims.state as UserState | undefined,
    gender: claims.gender,
    birthday: readBirthday(claims.birthday),
    profilePictureID: claims.image_id,
    realmRoles: claims.realm_roles ?? EMPTY_ARRAY,
    whatsappNumber: completeProfile?.whatsapp_contact_phone_numbers?.[0],
  };
}

/** Stays the same object while its values do, so that a token refresh resets no form that somebody types in. */
export const selectUserProfile = createSelector(
  [selectSessionUserProfile, selectSessionCompleteUserProfile],
  (claims, completeProfile) => claims && createUserProfile(claims, completeProfile),
  { memoizeOptions: { resultEqualityCheck: isEqual } },
);

export const selectUserExternalID = (state: StateWithSession) => selectSessionUserProfile(state)?.external_id;

export const selectUserPhoneNumber = (state: StateWithSession) => selectUserProfile(state)?.phoneNumber;

export const selectUserEmail = (state: StateWithSession) => selectUserProfile(state)?.email;

const createStateTest = (states: readonly UserState[]) => (state: StateWithSession) => {
  const userState = selectUserProfile(state)?.state;
  return userState !== undefined && states.includes(userState);
};

export const selectIsAccountSuspended = createStateTest([UserState.BANNED, UserState.LIGHT_BANNED]);

export const selectIsChatSuspended = createStateTest([
  UserState.BANNED,
  UserState.LIGHT_BANNED,
  UserState.CHAT_DISABLED,
]);

export const selectHasProfilePicture = (state: StateWithSession) =>
  Boolean(selectUserProfile(state)?.profilePictureID);

export const selectUserRealmRoles = (state: StateWithSession): readonly string[] =>
  selectUserProfile(state)?.realmRoles ?? EMPTY_ARRAY;

const createRoleTest = (roles: readonly string[]) => (state: StateWithSession) =>
  selectUserRealmRoles(state).some((role) => roles.includes(role));

export const selectIsUserProAdmin = createRoleTest(PRO_ADMIN_ROLES);

const selectHasProAgentRole = createRoleTest(PRO_AGENT_ROLES);

export const selectIsUserProAgent = (state: StateWithSession) =>
  selectHasProAgentRole(state) && !selectIsUserProAdmin(state);

export const selectIsUserAgent = createRoleTest(AGENT_ROLES);

export const selectIsUserDalmericAgent = createRoleTest(DALMERIC_ROLES);

export const selectIsRegularUser = (state: StateWithSession) =>
  !selectIsUserAgent(state) && !selectIsUserDalmericAgent(state);

export const selectIsProtoolUser = createRoleTest(PROTOOL_ROLES);

export const selectIsCreditBasedUser = createRoleTest([RealmRoles.CREDIT_USER]);

export const selectRestrictedProfileConfig = createSelector(
  [selectIsChatSuspended, selectIsAccountSuspended, selectIsUserDalmericAgent],
  (isChatSuspended, isAccountSuspended, isUserDalmericAgent): RestrictedProfileConfig => ({
    isChatSuspended,
    isAccountSuspended,
    isUserDalmericAgent,
  }),
);
