import type { ValueOf } from "./valueOf";

export const UserState = {
  CONFIRMED: "confirmed",
  CHAT_DISABLED: "chat_disabled",
  LIGHT_BANNED: "light_banned",
  BANNED: "banned",
} as const;
export type UserState = ValueOf<typeof UserState>;

/** Roles of the identity realm, listed by a user's profile. */
export const RealmRoles = {
  AGENT: "agent",
  ADMIN_AGENT: "admin-agent",
  PRO_AGENT: "pro-agent",
  PRO_ADMIN_AGENT: "pro-admin-agent",
  PRO_OWNER_AGENT: "pro-owner-agent",
  DALMERIC_ADMIN_AGENT: "dalmeric-admin-agent",
  DALMERIC_OWNER_AGENT: "dalmeric-owner-agent",
  DALMERIC_AGENT: "dalmeric-agent",
  CREDIT_USER: "korda-credit-user",
} as const;
export type RealmRoles = ValueOf<typeof RealmRoles>;

/** Who a bill is made out to. */
export const CustomerType = {
  RESIDENTIAL: "residential",
  BUSINESS: "business",
} as const;
export type CustomerType = ValueOf<typeof CustomerType>;

export const SocialIdentityProvider = {
  FACEBOOK: "facebook",
  GOOGLE: "google",
  HUAWEI: "huawei",
  APPLE: "apple",
} as const;
export type SocialIdentityProvider = ValueOf<typeof SocialIdentityProvider>;

/** Where the buyer of a sold ad was found. */
export const SoldType = Object.freeze({
  OUTSIDE_KIVO: "outside",
  INSIDE_KIVO: "inside",
} as const);
export type SoldType = ValueOf<typeof SoldType>;

export const VerifiedUserStatus = {
  NOT_VERIFIED: "not_verified",
  PENDING: "pending",
  REJECTED: "rejected",
  APPROVED: "approved",
  EXPIRED: "expired",
} as const;
export type VerifiedUserStatus = ValueOf<typeof VerifiedUserStatus>;

/** What an image of an identity verification shows. */
export const VerificationImagePurpose = {
  PASSPORT: "passport",
  ID: "id",
  FACE: "selfie",
} as const;
export type VerificationImagePurpose = ValueOf<typeof VerificationImagePurpose>;

/** Whether a verification ends with the identity document or on a date of its own. */
export enum ExpireDateStrategy {
  ID = 0,
  TIMESTAMP = 1,
}

/** How one-time codes reach a phone, and by which way they may be sent again. */
export const OTPOptions = {
  ONLY_SMS: "ONLY_SMS",
  ONLY_CALL: "ONLY_CALL",
  SMS_AND_CALL: "SMS_AND_CALL",
  CALL_FIRST: "CALL_FIRST",
} as const;
export type OTPOptions = ValueOf<typeof OTPOptions>;

export const CaptchaType = {
  CHECKBOX: "checkbox",
  INVISIBLE: "invisible",
} as const;
export type CaptchaType = ValueOf<typeof CaptchaType>;

/** What led to asking for a review of the app. */
export const InAppReviewReason = {
  SELL_SUCCESS: "sellSuccess",
  BUY_PACKAGE_SUCCESS: "buyPackageSuccess",
  CHAT_REPLY_SUCCESS: "chatReplySuccess",
  RATE_US: "rateUs",
  AD_VIEW_IMPRESSION: "adViewImpression",
  AD_SOLD: "adSold",
} as const;
export type InAppReviewReason = ValueOf<typeof InAppReviewReason>;

export enum AppReviewValue {
  HATE = 1,
  DISLIKE = 2,
  NEUTRAL = 3,
  LIKE = 4,
  LOVE = 5,
}
