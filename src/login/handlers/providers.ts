import { getAuthRedirectURL } from "src/api/settings";
import { ErrorTracker, LoginAppError, LoginErrorCode, SagaContextKeys } from "src/core";
import { SocialIdentityProvider } from "src/domain";
import { followTopScreen, hasRouteInStack, MainRoutes, navigate, navigationRef } from "src/navigation";
import type { GoogleUser } from "src/platform/googleSignIn";
import { createProof, providerWindow } from "src/platform/webSignIn";
import {
  AuthMethod,
  KeycloakAuthMethod,
  KeycloakIdentityProvider,
  KeycloakMedium,
  SessionActions,
} from "src/session/constants";
import { resolveAuthMethod } from "src/session/sagas";
import type { LoginRequest } from "src/session/types";
import { call, getContext, race, type SagaGenerator, spawn, take } from "typed-redux-saga";
import { facebook, google, huaweiAccount } from "../signInProviders";
import { SocialAuthHandler } from "./SocialAuthHandler";

type Settings = Parameters<typeof getAuthRedirectURL>[0];

const codeOf = (error: unknown) => (error as { code?: string | number } | null)?.code;

function* getRedirectURL(provider: SocialIdentityProvider): SagaGenerator<string> {
  const settings = yield* getContext<Settings>(SagaContextKeys.SETTINGS);
  return getAuthRedirectURL(settings, provider);
}

const exchange = (provider: KeycloakIdentityProvider, token: string): LoginRequest => ({
  authMethod: KeycloakAuthMethod.TOKEN_EXCHANGE,
  provider,
  token,
});

/** Runs on its own after the logout, which a slow line would otherwise hold up. */
function* revokeGoogleAccess(): SagaGenerator<void> {
  try {
    yield* call([google, google.revokeAccess]);
  } catch (error) {
    ErrorTracker.captureException(error);
  }
}

class GoogleAuthHandler extends SocialAuthHandler {
  method() {
    return AuthMethod.GOOGLE;
  }

  *getUserInfo(): SagaGenerator<GoogleUser> {
    try {
      yield* call([google, google.hasPlayServices]);
      const account = yield* call([google, google.signIn]);
      if (!account) {
        throw new LoginAppError(LoginErrorCode.NO_ACCESS_TOKEN);
      }
      return account.user;
    } catch (error) {
      return this.handleNativeError(error);
    }
  }

  *getAccessToken(): SagaGenerator<string> {
    try {
      const { accessToken } = yield* call([google, google.getTokens]);
      if (!accessToken) {
        throw new LoginAppError(LoginErrorCode.NO_ACCESS_TOKEN);
      }
      return accessToken;
    } catch (error) {
      return this.handleNativeError(error);
    }
  }

  handleNativeError(error: unknown): never {
    const code = codeOf(error);
    if (code === undefined || error instanceof LoginAppError) {
      throw error;
    }
    const { statusCodes } = google;
    const codes = new Map<unknown, LoginErrorCode>([
      [statusCodes.SIGN_IN_REQUIRED, LoginErrorCode.SIGN_IN_REQUIRED],
      [statusCodes.PLAY_SERVICES_NOT_AVAILABLE, LoginErrorCode.PLAY_SERVICES_NOT_AVAILABLE],
      [statusCodes.SIGN_IN_CANCELLED, LoginErrorCode.CANCELED],
      [statusCodes.IN_PROGRESS, LoginErrorCode.ALREADY_IN_PROGRESS],
    ]);
    throw new LoginAppError(codes.get(code) ?? LoginErrorCode.UNKNOWN);
  }

  /** A login must not create an account unasked. */
  *getLoginParams(): SagaGenerator<LoginRequest> {
    const isLoginOpen = followTopScreen();
    const { email, name } = yield* this.getUserInfo();
    // Left empty when Google knew the account, it would cover the question that may follow.
    providerWindow?.dismiss();
    const resolution = yield* resolveAuthMethod({ medium: KeycloakMedium.EMAIL, email });
    if (resolution?.isNewlyRegistered) {
      if (!isLoginOpen()) {
        throw new LoginAppError(LoginErrorCode.CANCELED);
      }
      yield* call(navigate, MainRoutes.REGISTER_WITH_SOCIAL_IDENTITY, {
        socialIdentity: SocialIdentityProvider.GOOGLE,
        account: name ? { email, name } : { email },
      });
      yield* take(SessionActions.REGISTER_WITH_SOCIAL_IDENTITY);
    }
    return exchange(KeycloakIdentityProvider.GOOGLE, yield* this.getAccessToken());
  }

  *getSignUpParams(): SagaGenerator<LoginRequest> {
    yield* this.getUserInfo();
    return exchange(KeycloakIdentityProvider.GOOGLE, yield* this.getAccessToken());
  }

  override *logout(): SagaGenerator<void> {
    try {
      if (yield* call([google, google.isSignedIn])) {
        yield* call([google, google.signOut]);
        yield* spawn(revokeGoogleAccess);
      }
    } catch (error) {
      ErrorTracker.captureException(error);
    }
  }
}

class FacebookAuthHandler extends SocialAuthHandler {
  method() {
    return AuthMethod.FACEBOOK;
  }

  *getAccessToken(): SagaGenerator<string> {
    const { isCancelled, error } = yield* call([facebook, facebook.logIn], ["openid", "email"]);
    if (isCancelled) {
      throw new LoginAppError(LoginErrorCode.CANCELED);
    }
    if (error) {
      throw new LoginAppError(LoginErrorCode.UNKNOWN);
    }
    const token = yield* call([facebook, facebook.getCurrentAccessToken]);
    if (!token?.accessToken) {
      throw new LoginAppError(LoginErrorCode.NO_ACCESS_TOKEN);
    }
    return token.accessToken;
  }

  *getLoginParams(): SagaGenerator<LoginRequest> {
    return exchange(KeycloakIdentityProvider.FACEBOOK, yield* this.getAccessToken());
  }

  getSignUpParams(): SagaGenerator<LoginRequest> {
    return this.getLoginParams();
  }

  override *logout(): SagaGenerator<void> {
    try {
      yield* call([facebook, facebook.logOut]);
    } catch (error) {
      ErrorTracker.captureException(error);
    }
  }
}

const codesOfHuawei: Record<string, LoginErrorCode | undefined> = {
  2002: LoginErrorCode.SIGN_IN_REQUIRED,
  2012: LoginErrorCode.CANCELED,
  3006: LoginErrorCode.NO_ACCESS_TOKEN,
};

class HuaweiAuthHandler extends SocialAuthHandler {
  method() {
    return AuthMethod.HUAWEI;
  }

  *getAuthorizationCode(): SagaGenerator<string> {
    try {
      const { authorizationCode } = yield* call([huaweiAccount, huaweiAccount.signIn], {
        accountAuthParams: "DEFAULT_AUTH_REQUEST_PARAM",
        authRequestOption: ["authorizationCode", "accessToken"],
        authScopeList: ["email", "profile", "openid"],
      });
      return authorizationCode;
    } catch (error) {
      throw error instanceof LoginAppError
        ? error
        : new LoginAppError(codesOfHuawei[String(codeOf(error))] ?? LoginErrorCode.UNKNOWN);
    }
  }

  *getLoginParams(): SagaGenerator<LoginRequest> {
    const code = yield* this.getAuthorizationCode();
    return {
      authMethod: KeycloakAuthMethod.TOKEN_EXCHANGE,
      provider: KeycloakIdentityProvider.HUAWEI,
      code,
      redirectURI: yield* getRedirectURL(SocialIdentityProvider.HUAWEI),
    };
  }

  getSignUpParams(): SagaGenerator<LoginRequest> {
    return this.getLoginParams();
  }
}

const untilWebLoginIsLeft = () =>
  new Promise<void>((resolve) => {
    const unsubscribe = navigationRef.addListener("state", () => {
      if (!hasRouteInStack(MainRoutes.WEBVIEW_LOGIN)) {
        unsubscribe();
        resolve();
      }
    });
  });

class AppleAuthHandler extends SocialAuthHandler {
  method() {
    return AuthMethod.APPLE;
  }

  *getLoginParams(): SagaGenerator<LoginRequest> {
    const identityProvider = SocialIdentityProvider.APPLE;
    const isLoginOpen = followTopScreen();
    const { state, verifier, challenge } = yield* call(createProof);
    if (!isLoginOpen()) {
      throw new LoginAppError(LoginErrorCode.CANCELED);
    }
    yield* call(navigate, MainRoutes.WEBVIEW_LOGIN, { identityProvider, state, codeChallenge: challenge });
    const isOfProvider = (type: SessionActions) => (action: { type: string; identityProvider?: unknown }) =>
      action.type === type && action.identityProvider === identityProvider;
    const { login, failure } = yield* race({
      login: take<{ type: string; authorizationCode: string }>(
        isOfProvider(SessionActions.LOGIN_WITH_AUTHORIZATION_CODE),
      ),
      failure: take(isOfProvider(SessionActions.FAIL_WEB_LOGIN)),
      left: call(untilWebLoginIsLeft),
    });
    if (!login) {
      throw new LoginAppError(failure ? LoginErrorCode.UNKNOWN : LoginErrorCode.CANCELED);
    }
    return {
      authMethod: KeycloakAuthMethod.AUTHORIZATION_CODE,
      authorizationCode: login.authorizationCode,
      codeVerifier: verifier,
      redirectURI: yield* getRedirectURL(identityProvider),
    };
  }

  getSignUpParams(): SagaGenerator<LoginRequest> {
    return this.getLoginParams();
  }
}

export const appleAuthHandler = new AppleAuthHandler();
export const googleAuthHandler = new GoogleAuthHandler();
export const facebookAuthHandler = new FacebookAuthHandler();
export const huaweiAuthHandler = new HuaweiAuthHandler();
