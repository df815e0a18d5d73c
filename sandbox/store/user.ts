type AccountState = "confirmed" | "chat_disabled" | "light_banned" | "banned";

export type IdentityProvider = "google" | "facebook" | "apple" | "huawei";

/** One person: the identity server writes accounts, the backend reads them and keeps the rest of the profile. */
export interface User {
  /** Begins with hexadecimal digits and "-". */
  externalID: string;
  name: string;
  description: string;
  email: string | null;
  emailVerified: boolean;
  /** Present means verified. */
  phoneNumber: string | null;
  additionalPhoneNumbers: string[];
  whatsappNumbers: string[];
  /** A salted hash, null for an account without a password. */
  passwordHash: string | null;
  identityProviders: IdentityProvider[];
  state: AccountState;
  disabled: boolean;
  gender: string | null;
  /** Seconds since 1970 as decimal text. */
  birthday: string | null;
  imageID: string | null;
  /** The upload that a new picture came from; tokens name the picture by it until the next login. */
  freshImageName: string | null;
  realmRoles: string[];
  /** Roles that the backend answers, such as "allows_delivery". */
  roles: string[];
  isVerified: boolean;
  commercialNumber: string | null;
  createdAt: string;
}

/** An account of which nothing is known but how to find it. */
export const createAccount = (
  known: Partial<User> & Pick<User, "externalID" | "name" | "createdAt">,
): User => ({
  description: "",
  email: null,
  emailVerified: false,
  phoneNumber: null,
  additionalPhoneNumbers: [],
  whatsappNumbers: [],
  passwordHash: null,
  identityProviders: [],
  state: "confirmed",
  disabled: false,
  gender: null,
  birthday: null,
  imageID: null,
  freshImageName: null,
  realmRoles: [],
  roles: [],
  isVerified: false,
  commercialNumber: null,
  ...known,
});
