import { AuthMethod, SessionActionKey, SessionActions, SessionStatus } from "./constants";
import type { RememberedAccount, SessionAction, SessionUserProfile } from "./types";

export const resetSession = () => ({ type: SessionActionKey.RESET }) satisfies SessionAction;

/** Also ends a running restore in the state. */
export const resetSessionError = () =>
  ({ type: SessionActionKey.SET_ERROR, error: null }) satisfies SessionAction;

export const startLoginAttempt = () =>
  ({ type: SessionActionKey.UPDATE_STATUS, status: SessionStatus.LOGGING_IN }) satisfies SessionAction;

export const resetActiveOtpOperation = () =>
  ({ type: SessionActionKey.SET_ACTIVE_OTP_OPERATION, data: null }) satisfies SessionAction;

/** Merges claims into the signed-in user's record on this device only. */
export const updateUserProfile = (claims: SessionUserProfile) =>
  ({ type: SessionActionKey.UPDATE_USER_PROFILE, data: claims }) satisfies SessionAction;

const loginWith = (method: AuthMethod) => () => ({ type: SessionActions.LOGIN, method });
const registerWith = (method: AuthMethod) => () => ({ type: SessionActions.REGISTER, method });

export const loginWithGoogle = loginWith(AuthMethod.GOOGLE);
export const loginWithFacebook = loginWith(AuthMethod.FACEBOOK);
export const loginWithApple = loginWith(AuthMethod.APPLE);
export const loginWithHuawei = loginWith(AuthMethod.HUAWEI);
export const loginWithPhone = loginWith(AuthMethod.PHONE);
export const loginWithEmail = loginWith(AuthMethod.EMAIL);

export const registerWithGoogle = registerWith(AuthMethod.GOOGLE);
export const registerWithFacebook = registerWith(AuthMethod.FACEBOOK);
export const registerWithApple = registerWith(AuthMethod.APPLE);
export const registerWithHuawei = registerWith(AuthMethod.HUAWEI);
export const registerWithPhone = registerWith(AuthMethod.PHONE);
export const registerWithEmail = registerWith(AuthMethod.EMAIL);

export const loginWithLocalSavedAccount = <Account extends RememberedAccount>(account: Account) => ({
  type: SessionActions.LOGIN,
  method: AuthMethod.BIOMETRICS,
  account,
});

export const loginWithPassword = <Username>(username: Username, password: string) => ({
  type: SessionActions.LOGIN_WITH_PASSWORD,
  username,
  password,
});

export const forgotPassword = <Username>(username: Username) => ({
  type: SessionActions.FORGOT_PASSWORD,
  username,
});

export const restoreSession = () => ({ type: SessionActions.RESTORE });

/** What follows when the server has ended the session of this token. */
export const endSession = (refreshToken: string | null) => ({ type: SessionActions.ENDED, refreshToken });

export const logout = () => ({ type: SessionActions.LOGOUT });

export const changePassword = (newPassword: string, oldPassword?: string) => ({
  type: SessionActions.CHANGE_PASSWORD,
  newPassword,
  oldPassword,
});

export const createInitialPasswordAndLogin = <Username, Reason>(
  username: Username,
  password: string,
  reason: Reason,
) => ({
  type: SessionActions.CREATE_INITIAL_PASSWORD_AND_LOGIN,
  username,
  password,
  reason,
});

export const loginWithAuthorizationCode = (authorizationCode: string, identityProvider: string) => ({
  type: SessionActions.LOGIN_WITH_AUTHORIZATION_CODE,
  authorizationCode,
  identityProvider,
});

export const failWebLogin = (error: string, identityProvider: string) => ({
  type: SessionActions.FAIL_WEB_LOGIN,
  error,
  identityProvider,
});

export const handleSessionError = <Failure extends Error>(error: Failure) => ({
  type: SessionActions.HANDLE_SESSION_ERROR,
  error,
});

export const deleteAccount = () => ({ type: SessionActions.DELETE_ACCOUNT });

export const registerWithUsername = <Username>(username: Username) => ({
  type: SessionActions.REGISTER_WITH_USERNAME,
  username,
});

export const registerWithSocialIdentity = <Identity>(socialIdentity: Identity) => ({
  type: SessionActions.REGISTER_WITH_SOCIAL_IDENTITY,
  socialIdentity,
});

export const abortRegisterWithSocialIdentity = () => ({
  type: SessionActions.ABORT_REGISTER_SOCIAL_IDENTITY,
});
