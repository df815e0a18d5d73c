import { VerificationCodeReason } from "src/core";
import { SessionStatus } from "src/session/constants";

export const VerificationCodeActions = {
  SEND_CODE: "VERIFICATION_CODE/SEND",
  RESEND_CODE: "VERIFICATION_CODE/RESEND",
  CHECK_CODE: "VERIFICATION_CODE/CHECK",
  CODE_VERIFIED: "VERIFICATION_CODE/VERIFIED",
  /** The server made the change without a code. */
  SKIP_VERIFICATION: "VERIFICATION_CODE/SKIP",
  /** No code was sent, so none will come. */
  SEND_FAILED: "VERIFICATION_CODE/SEND_FAILED",
  CANCEL: "VERIFICATION_CODE/CANCEL",
} as const;
export type VerificationCodeActions = (typeof VerificationCodeActions)[keyof typeof VerificationCodeActions];

export const VERIFICATION_CODE_LENGTH = 4;

/** Such a code signs the person in when it is right. */
export const isLoginReason = (reason: VerificationCodeReason): boolean =>
  reason === VerificationCodeReason.LOGIN || reason === VerificationCodeReason.FORGOT_PASSWORD;

/** What the screen for a new password is for. */
export const CreatePasswordActions = {
  RESET_PASSWORD: "reset",
  LOGIN: "login",
  NOTHING: "nothing",
} as const;
export type CreatePasswordActions = (typeof CreatePasswordActions)[keyof typeof CreatePasswordActions];

/** While one of these lasts, the forms of login and sign-up are busy. */
export const loadingSessionStatuses: readonly SessionStatus[] = [
  SessionStatus.SENDING_OTP,
  SessionStatus.RESOLVING_AUTH_METHOD,
  SessionStatus.RESTORING_SESSION,
  SessionStatus.LOGGING_IN,
];

/** Milliseconds. */
export const ERROR_TOAST_TIME = 6000;
