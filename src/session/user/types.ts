import type { SocialIdentityProvider, UserState } from "src/domain";

/** The signed-in person. */
export interface UserProfile {
  sessionID?: string;
  /** Names the person in every backend path. */
  externalID?: string;
  name?: string;
  description?: string;
  email?: string;
  phoneNumber?: string;
  isPhoneNumberVerified: boolean;
  identityProviders?: readonly SocialIdentityProvider[];
  additionalPhoneNumbers?: string | readonly string[];
  state?: UserState;
  gender?: string;
  birthday?: Date;
  /** "LOCAL_" and "TEMP_" in front: a picture that is still on its way. */
  profilePictureID?: string;
  realmRoles: readonly string[];
  whatsappNumber?: string;
}

/** Decides which routes are closed to the person. */
export interface RestrictedProfileConfig {
  isChatSuspended: boolean;
  isAccountSuspended: boolean;
  isUserDalmericAgent: boolean;
}
