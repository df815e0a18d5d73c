import type { VerificationCodeReason, VerificationCodeTargetType } from "src/core";
import type { Location } from "src/domain";
import type { SessionUserProfile } from "src/session/types";
import { getContext, type SagaGenerator } from "typed-redux-saga";

/** Saga context entry of what login needs of other features. */
export const LOGIN_SHELL = "loginShell";

export interface Toast {
  type: "success" | "error" | "info";
  text1?: string;
  text2?: string;
  /** Milliseconds. */
  visibilityTime?: number;
}

export interface TrackedEvent {
  event: string;
  parameters: Readonly<Record<string, unknown>>;
}

export interface PageState {
  name: string;
  params?: object;
}

export interface CodeScreenParameters {
  target: string;
  targetType: VerificationCodeTargetType;
  reason: VerificationCodeReason;
  password?: string;
}

/** Software of the sign-in providers. Failures carry a `code`, as each provider's kit names it. */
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

export interface HuaweiAccountService {
  signIn(parameters: {
    accountAuthParams: string;
    authRequestOption: readonly string[];
    authScopeList: readonly string[];
  }): Promise<{ authorizationCode: string }>;
}

export interface LoginShell {
  /** Ends once the event has been handed to the sinks. */
  trackEvent(event: TrackedEvent): SagaGenerator<unknown>;
  /** Tells analytics, app events and customer engagement who is signed in. */
  identifyUser(user: SessionUserProfile | null, options: { isAgent: boolean }): void;
  logOutOfEngagement(): unknown;
  showToast(toast: Toast): void;

  /** Each rebuilds the root stack without the screens of the login. */
  goToCodeVerification(parameters: CodeScreenParameters): void;
  goToActivateNotifications(): void;
  goToCaptchaScreen(): void;
  goToChooseLocation(): void;
  closeLoginScreen(page?: PageState): void;
  resetToHomePage(): void;
  /** The page that a link wanted to open before somebody had to log in. */
  getProtectedRoute(): PageState | undefined;
  clearProtectedRoute(): void;

  /** Applies the location to the search. */
  setSearchLocation(location: Location): SagaGenerator<unknown>;
  resetMyAdsFilters(): void;

  google: GoogleSignInService;
  facebook: FacebookLoginService;
  /** Loaded at its first use: builds without Huawei's services never touch it. */
  loadHuaweiAccount(): Promise<HuaweiAccountService>;
}

export const getLoginShell = () => getContext<LoginShell>(LOGIN_SHELL);
