import { select } from "src/core";
import type { SagaGenerator } from "typed-redux-saga";
import {
  SessionOperationKey as Key,
  KeycloakAuthMethod,
  type KeycloakIdentityProvider,
  SessionErrorKey,
} from "../constants";
import { selectSessionAccessToken } from "../selectors";
import { isNewJWT, isUsableJWT } from "../tokens";
import type {
  EmailCode,
  LoginRequest,
  PasswordChange,
  PhoneCode,
  PhoneCodeRequest,
  SessionData,
  SessionOperationConfig,
} from "../types";
import { doNothing, handleRefreshError, resetSession } from "./errorHandlers";
import * as handlers from "./handlers";
import { hasName } from "./handlers/changeAccount";
import { SagaAction } from "./sagaAction";
import type { ActionHandler, ErrorHandler } from "./types";

/** A session operation; yields null after a failure, which then stands in the session state. */
type Worker<Params extends unknown[], Result> = (
  config: SessionOperationConfig,
  ...params: Params
) => SagaGenerator<Result | null>;

function createWorker<Params extends unknown[], Result>(
  operationKey: Key | ((config: SessionOperationConfig, ...params: Params) => Key),
  actionHandler: ActionHandler<Params, Result>,
  fallbackErrorHandler?: ErrorHandler,
): Worker<Params, Result> {
  return (config, ...params) => {
    const key = typeof operationKey === "function" ? operationKey(config, ...params) : operationKey;
    return SagaAction.createAndRun(key, { actionHandler, fallbackErrorHandler }, config, ...params);
  };
}

const loginOperationKeys: Record<string, Key | undefined> = {
  [KeycloakAuthMethod.AUTHORIZATION_CODE]: Key.LOGIN_AUTHORIZATION_CODE,
  [KeycloakAuthMethod.EMAIL_LINK]: Key.LOGIN_EMAIL_LINK,
  [KeycloakAuthMethod.EMAIL_CODE]: Key.LOGIN_EMAIL_CODE,
  [KeycloakAuthMethod.EMAIL_PASSWORD]: Key.LOGIN_EMAIL_PASSWORD,
  [KeycloakAuthMethod.PHONE_CODE]: Key.LOGIN_PHONE_CODE,
  [KeycloakAuthMethod.PHONE_PASSWORD]: Key.LOGIN_PHONE_PASSWORD,
  [KeycloakAuthMethod.TOKEN_EXCHANGE]: Key.LOGIN_TOKEN_EXCHANGE,
};

const mapAuthMethodToSessionOperationKey = (_config: SessionOperationConfig, request: LoginRequest): Key =>
  loginOperationKeys[request.authMethod] ?? Key.LOGIN;

export const login = createWorker(mapAuthMethodToSessionOperationKey, handlers.loginHandler);
export const refresh = createWorker(
  ({ operationKey }: SessionOperationConfig, _refreshToken?: string) => operationKey ?? Key.REFRESH_SESSION,
  handlers.refreshHandler,
  handleRefreshError,
);
export const logout = createWorker(Key.LOGOUT, handlers.logoutHandler, resetSession);
export const store = createWorker(Key.STORE_SESSION, handlers.storeHandler, doNothing);
export const restore = createWorker(Key.RESTORE_SESSION, handlers.restoreHandler, handleRefreshError);
export const resolveAuthMethod = createWorker(Key.RESOLVE_AUTH_METHOD, handlers.resolveAuthMethodHandler);
export const sendLink = createWorker(Key.SEND_LOGIN_LINK, handlers.sendLinkHandler);
export const sendCode = createWorker(Key.SEND_LOGIN_OTP, handlers.sendCodeHandler);
export const resendCode = createWorker(Key.RESEND_LOGIN_OTP, handlers.resendCodeHandler);
export const reserveUserByEmail = createWorker(Key.RESERVE_USER, handlers.userReservationByEmailHandler);

/** null when none can be had; the failure of the refresh then stands in the session state. */
function* getAccessToken(
  config: SessionOperationConfig,
  operationKey: Key,
  refused?: string,
): SagaGenerator<string | null> {
  const stored = yield* select(selectSessionAccessToken);
  if (stored !== refused && isUsableJWT(config.keycloakConfig.clock, stored)) {
    return stored;
  }
  const session: SessionData | null = yield* refresh({ ...config, operationKey });
  return session?.accessToken ?? null;
}

const REFUSED = Symbol("refused");

/** Yields REFUSED when the server no longer takes the access token, as after a new password elsewhere. */
const unlessRefused = <Authorized, Result>(
  actionHandler: ActionHandler<[Authorized], Result>,
  accessToken: string,
): ActionHandler<[Authorized], Result | typeof REFUSED> =>
  function* (context, config, request) {
    try {
      return yield* actionHandler(context, config, request);
    } catch (error) {
      if (
        hasName(error, SessionErrorKey.AUTH_REQUIRED) &&
        !isNewJWT(config.keycloakConfig.clock, accessToken)
      ) {
        return REFUSED;
      }
      throw error;
    }
  };

/** An operation of the signed-in person: `authorize` puts the access token into the handler's parameters. */
function createAccountWorker<Params extends unknown[], Authorized, Result>(
  operationKey: Key,
  actionHandler: ActionHandler<[Authorized], Result>,
  authorize: (accessToken: string, ...params: Params) => Authorized,
): Worker<Params, Result> {
  return function* (config, ...params) {
    const run = <Outcome>(accessToken: string, handler: ActionHandler<[Authorized], Outcome>) =>
      SagaAction.createAndRun(
        operationKey,
        { actionHandler: handler },
        config,
        authorize(accessToken, ...params),
      );
    const accessToken = yield* getAccessToken(config, operationKey);
    if (accessToken === null) {
      return null;
    }
    const outcome = yield* run(accessToken, unlessRefused(actionHandler, accessToken));
    if (outcome !== REFUSED) {
      return outcome;
    }
    // Either the session goes on with another token, or it ends here.
    const another = yield* getAccessToken(config, operationKey, accessToken);
    return another === null ? null : yield* run(another, actionHandler);
  };
}

const withToken = <Request extends object>(accessToken: string, request: Request) => ({
  ...request,
  accessToken,
});
const emailWithToken = (accessToken: string, email: string) => ({ email, accessToken });
const tokenAlone = (accessToken: string) => accessToken;

export const changePassword = createAccountWorker(
  Key.CHANGE_PASSWORD,
  handlers.changePasswordHandler,
  withToken<PasswordChange>,
);
export const editPhone = createAccountWorker(
  Key.EDIT_PHONE,
  handlers.editPhoneHandler,
  withToken<PhoneCodeRequest>,
);
export const addAdditionalPhone = createAccountWorker(
  Key.ADD_ADDITIONAL_PHONE,
  handlers.addAdditionalPhoneHandler,
  withToken<PhoneCodeRequest>,
);
export const resendEditPhoneCode = createAccountWorker(
  Key.RESEND_EDIT_PHONE_OTP,
  handlers.resendEditPhoneCodeHandler,
  withToken<PhoneCodeRequest>,
);
export const resendAdditionalPhoneCode = createAccountWorker(
  Key.RESEND_ADDITIONAL_PHONE_OTP,
  handlers.resendAdditionalPhoneCodeHandler,
  withToken<PhoneCodeRequest>,
);
export const verifyEditPhoneCode = createAccountWorker(
  Key.VERIFY_EDIT_PHONE_OTP,
  handlers.verifyEditPhoneCodeHandler,
  withToken<PhoneCode>,
);
export const verifyAdditionalPhoneCode = createAccountWorker(
  Key.VERIFY_ADDITIONAL_PHONE_OTP,
  handlers.verifyAdditionalPhoneCodeHandler,
  withToken<PhoneCode>,
);
export const getFirebaseToken = createAccountWorker(
  Key.GET_FIREBASE_TOKEN,
  handlers.getFirebaseTokenHandler,
  tokenAlone,
);
export const addUnverifiedEmail = createAccountWorker(
  Key.EDIT_EMAIL,
  handlers.addUnverifiedEmailHandler,
  emailWithToken,
);
export const sendEditEmailCode = createAccountWorker(
  Key.SEND_EDIT_EMAIL_OTP,
  handlers.sendEditEmailCodeHandler,
  emailWithToken,
);
export const resendEditEmailCode = createAccountWorker(
  Key.RESEND_EDIT_EMAIL_OTP,
  handlers.resendEditEmailCodeHandler,
  emailWithToken,
);
export const editEmail = createAccountWorker(Key.EDIT_EMAIL, handlers.editEmailHandler, withToken<EmailCode>);
export const editUserProfile = createAccountWorker(
  Key.EDIT_USER_PROFILE,
  handlers.editUserProfileHandler,
  (accessToken, profile: Record<string, unknown>) => ({ profile, accessToken }),
);
export const linkIdentityProvider = createAccountWorker(
  Key.LINK_IDENTITY_PROVIDER,
  handlers.linkIdentityProviderHandler,
  withToken<{ provider: KeycloakIdentityProvider; redirectURI: string }>,
);
export const unlinkIdentityProvider = createAccountWorker(
  Key.UNLINK_IDENTITY_PROVIDER,
  handlers.unlinkIdentityProviderHandler,
  withToken<{ provider: KeycloakIdentityProvider; removeAssociatedData?: boolean }>,
);
export const deactivateUser = createAccountWorker(
  Key.DEACTIVATE_USER,
  handlers.deactivateUserHandler,
  tokenAlone,
);
export const getCompleteUserProfile = createAccountWorker(
  Key.GET_USER_INFO,
  handlers.getSessionCompleteUserProfileHandler,
  tokenAlone,
);
