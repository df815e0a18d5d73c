import { LoginAppError, LoginErrorCode } from "src/core";
import { getContext, type SagaGenerator } from "typed-redux-saga";

/** Saga context entry of the software that the sign-in providers bring along. */
export const SIGN_IN_PROVIDERS = "signInProviders";

/** Failures carry a `code`, one of `statusCodes` or another. */
export interface GoogleSignInService {
  hasPlayServices(): Promise<unknown>;
  signIn(): Promise<{ user: { email: string; name?: string | null } } | null>;
  getTokens(): Promise<{ accessToken: string | null }>;
  isSignedIn(): boolean | Promise<boolean>;
  signOut(): Promise<unknown>;
  revokeAccess(): Promise<unknown>;
  readonly statusCodes: Readonly<
    Record<
      "SIGN_IN_REQUIRED" | "PLAY_SERVICES_NOT_AVAILABLE" | "SIGN_IN_CANCELLED" | "IN_PROGRESS",
      string | number
    >
  >;
}

export interface FacebookLoginService {
  logIn(permissions: readonly string[]): Promise<{ isCancelled?: boolean; error?: unknown }>;
  getCurrentAccessToken(): Promise<{ accessToken: string } | null>;
  logOut(): unknown;
}

/** Failures carry a `code`. */
export interface HuaweiAccountService {
  signIn(parameters: {
    accountAuthParams: string;
    authRequestOption: readonly string[];
    authScopeList: readonly string[];
  }): Promise<{ authorizationCode: string }>;
}

export interface SignInProviders {
  google: GoogleSignInService;
  facebook: FacebookLoginService;
  /** Loaded at its first use: builds without Huawei's services never touch it. */
  loadHuaweiAccount(): Promise<HuaweiAccountService>;
}

export function* getSignInProviders(): SagaGenerator<SignInProviders> {
  const providers = yield* getContext<SignInProviders | undefined>(SIGN_IN_PROVIDERS);
  if (!providers) {
    throw new LoginAppError(LoginErrorCode.UNKNOWN, "This build has no sign-in providers");
  }
  return providers;
}
