/*
 * Describes what the app knows about a person: the public profile, settings, billing details,
 * identity verification, saved searches and notifications. The types ending in DTO or Document are
 * the forms exchanged with the backend.
 */
import type {
  CustomerType,
  ImageUploadState,
  VerificationImagePurpose,
  VerifiedUserStatus,
} from "../constants";
import type { SearchParams } from "./search";
import type { TwoLanguages } from "./texts";

/** A person as others see them. */
export interface UserDetails {
  externalID: string;
  name: string;
  isVerified?: boolean;
  description?: string;
  /**
   * The id may be a number or a text, unlike the ids of other pictures here, so compare it only
   * after bringing both sides to one type.
   */
  image?: { id: number | string } | null;
  /** A date text. */
  createdAt: string;
  phoneNumber?: string;
  commercialNumber?: string;
}

export interface UserSettings {
  showPhoneNumberInAds: boolean;
  allowChatCommunicationInAds: boolean;
  chatSafetyTipsActive: boolean;
  offersNotificationsActive: boolean;
  recommendationsNotificationsActive: boolean;
  allowCallForPriceAds: boolean;
  pushNotificationLanguage?: string;
}

export interface BillingInformation {
  customerType: CustomerType;
  email?: string;
  customerName?: string;
  businessName?: string;
  phoneNumber?: string;
  addressLineOne?: string;
  addressLineTwo?: string;
  city?: string;
  state?: string;
  vatNumber?: string;
  commercialNumber?: string;
}

export interface UserVerification {
  status: VerifiedUserStatus;
  /** Date texts. */
  expiresAt?: string | null;
  submittedAt?: string | null;
  rejectionReason?: string | null;
}

/** A photo for the verification of a person's identity. */
export interface VerificationImage {
  externalID: string;
  purpose: VerificationImagePurpose;
  /**
   * Stays in the app: transformVerificationImageToDTO copies only the identifier and the purpose.
   */
  state?: ImageUploadState;
}
export interface VerificationImageDTO {
  imageID: string;
  imageType: VerificationImagePurpose;
}

/** Why an ad was refused, in the language asked for. */
export interface AdModerationDetailsDocument extends Partial<TwoLanguages<"longMessage">> {}
export interface AdModerationDetails {
  /** HTML. */
  longMessage?: string;
}

export interface SavedSearch {
  id: number;
  name: string;
  /**
   * Page, sort order, product, polygon and the remaining search settings are left out, so a saved
   * search cannot restore them.
   */
  params: Pick<SearchParams, "category" | "location" | "freeTextQuery" | "locationRadius" | "extraFields">;
}

export interface NotificationRecord {
  id: number;
  text: string;
  image?: { id?: number; url?: string } | null;
  url: string;
  /** Seconds. */
  createdAt: number;
  /**
   * Null or absent when no time of viewing is recorded; test for that rather than comparing it
   * with createdAt.
   */
  viewedAt?: number | null;
  readAt?: number | null;
}
