/** What a one-time code is sent to. */
export const VerificationCodeTargetType = {
  EMAIL: "email",
  PHONE: "phone",
} as const;
export type VerificationCodeTargetType =
  (typeof VerificationCodeTargetType)[keyof typeof VerificationCodeTargetType];

export const VerificationCodeReason = {
  EDIT_PROFILE: "editProfile",
  LOGIN: "login",
  FORGOT_PASSWORD: "forgotPassword",
  ADDITIONAL_PHONE_NUMBER: "additionalPhoneNumber",
  VERIFY_USER_PROFILE: "verifyUserProfile",
} as const;
export type VerificationCodeReason = (typeof VerificationCodeReason)[keyof typeof VerificationCodeReason];

export const VerificationCodeSendingChannel = {
  SMS: 0,
  CALL: 1,
  EMAIL: 2,
} as const;
export type VerificationCodeSendingChannel =
  (typeof VerificationCodeSendingChannel)[keyof typeof VerificationCodeSendingChannel];

/** Where a submitted profile leads. */
export const ProfileSubmissionReason = {
  USER_INITIATED: "userInitiated",
  REVIEW_DETAILS_BEFORE_SELL: "reviewDetailsBeforeSell",
  USER_VERIFICAITON: "userVerification",
  REGISTER: "register",
} as const;
export type ProfileSubmissionReason = (typeof ProfileSubmissionReason)[keyof typeof ProfileSubmissionReason];

export const Gender = {
  MALE: "MALE",
  FEMALE: "FEMALE",
  PREFER_NOT_TO_SAY: "PREFER_NOT_TO_SAY",
} as const;
export type Gender = (typeof Gender)[keyof typeof Gender];

export const LoginUsernameType = {
  EMAIL: "email",
  PHONE: "phone",
} as const;
export type LoginUsernameType = (typeof LoginUsernameType)[keyof typeof LoginUsernameType];

/** How buyers may reach a seller. */
export const CommunicationMethod = {
  PHONE: "phone",
  CHAT: "chat",
  BOTH: "both",
} as const;
export type CommunicationMethod = (typeof CommunicationMethod)[keyof typeof CommunicationMethod];

export const FormFieldConstraint = {
  REQUIRED: 0,
  OPTIONAL: 1,
  NONE: 2,
} as const;
export type FormFieldConstraint = (typeof FormFieldConstraint)[keyof typeof FormFieldConstraint];

export const SellerProfileFormat = {
  FULL: "full",
  LITE: "lite",
} as const;
export type SellerProfileFormat = (typeof SellerProfileFormat)[keyof typeof SellerProfileFormat];

/** The state a toggle moves to, as tracking names it. */
export const ToggleStatus = {
  ON: "on",
  OFF: "off",
} as const;
export type ToggleStatus = (typeof ToggleStatus)[keyof typeof ToggleStatus];

export const AdClosingReason = {
  SOLD: "sold",
  DEACTIVATE: "inactive",
  DELETE: "deleted",
} as const;
export type AdClosingReason = (typeof AdClosingReason)[keyof typeof AdClosingReason];
