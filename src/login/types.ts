import type {
  CloseLoginActions,
  LoginUsernameType,
  Resource,
  VerificationCodeReason,
  VerificationCodeSendingChannel,
  VerificationCodeTargetType,
} from "src/core";
import type { SocialIdentityProvider } from "src/domain";
import type { MainRoutes } from "src/navigation/constants";
import type { SessionData } from "src/session/types";
import type { CreatePasswordActions, VerificationCodeActions } from "./constants";

/** What a person typed to log in with; a filled e-mail address goes before a phone number. */
export interface Username {
  email?: string;
  phoneNumber?: string;
}

/** What the forms of login and sign-up hold; the fields that are not shown stay empty. */
export interface Credentials extends Required<Username> {
  password: string;
}

/** An account remembered on the device, without its password. */
export interface LocalSavedAccount {
  /** The person's external identifier. */
  id: string;
  name?: string;
  phoneNumber?: string;
  email?: string;
  imageID?: string;
  isNewlyRegistered?: boolean;
  /** The login knew no password. */
  passwordless?: boolean;
}

export interface ComputeNextScreenAction {
  type: typeof CloseLoginActions.COMPUTE_NEXT_SCREEN;
  /** The session of a login or sign-up that has just succeeded. */
  sessionData?: SessionData;
  skipMessagingPermissionCheck?: boolean;
}

interface CodeTarget {
  target: string;
  targetType: VerificationCodeTargetType;
  reason: VerificationCodeReason;
}

export interface SendCodeAction extends CodeTarget {
  type: typeof VerificationCodeActions.SEND_CODE;
}

export interface ResendCodeAction extends CodeTarget {
  type: typeof VerificationCodeActions.RESEND_CODE;
  channel: VerificationCodeSendingChannel;
}

export interface CheckCodeAction extends CodeTarget {
  type: typeof VerificationCodeActions.CHECK_CODE;
  code: string;
  password?: string;
  onValidate: (isValid: boolean) => unknown;
}

export interface CodeVerifiedAction extends Omit<CodeTarget, "target"> {
  type: typeof VerificationCodeActions.CODE_VERIFIED;
  sessionData: SessionData;
}

/** How the proof of a phone number or e-mail address ended. */
export interface TargetValidation {
  isValid?: boolean;
  /** The person left the code screen. */
  isCanceled?: boolean;
  /** Absent when the server asked for no code. */
  sessionData?: SessionData;
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.LOCAL_SAVED_ACCOUNTS]: { data: readonly LocalSavedAccount[] };
  }
}

export interface CodeVerificationParams {
  target: string;
  targetType: VerificationCodeTargetType;
  reason: VerificationCodeReason;
  /** Chosen before, and set once the code is right. */
  password?: string;
}

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.LOGIN]: { dismissible?: boolean };
    [MainRoutes.LOGIN_WITH_USERNAME]: { usernameType: LoginUsernameType; username?: Username };
    [MainRoutes.WEBVIEW_LOGIN]: {
      identityProvider: SocialIdentityProvider;
      /** Has to come back with the answer. */
      state: string;
      codeChallenge: string;
    };
    [MainRoutes.FORGOT_PASSWORD]: { username: Username };
    [MainRoutes.CREATE_INITIAL_PASSWORD]: { username: Username; action: CreatePasswordActions };
    [MainRoutes.CODE_VERIFICATION]: CodeVerificationParams;
    [MainRoutes.REGISTER_WITH_USERNAME]: { usernameType: LoginUsernameType };
    [MainRoutes.REGISTER_WITH_SOCIAL_IDENTITY]: {
      socialIdentity: SocialIdentityProvider;
      account: { name?: string; email: string; phoneNumber?: string };
    };
    [MainRoutes.ALREADY_EXISTING_ACCOUNT]: { name?: string; email?: string };
  }
}
