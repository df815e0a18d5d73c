import type { DraftAd } from "src/domain";
import { SessionErrorKey } from "src/session/constants";
import { PageSection, PageType } from "src/tracking/constants";

export const defaultDraftAd: DraftAd = Object.freeze({
  id: null,
  extraFields: null,
  photos: {},
  isUploaded: false,
});

/** "started" marks an edit that is under way. */
export const FlowStatus = { STARTED: "started", FINISHED: "finished" } as const;
export type FlowStatus = (typeof FlowStatus)[keyof typeof FlowStatus];

export const UpsertAdError = {
  UNKNOWN: 0,
  INVALID_FIELD: 1,
  INVALID_STATUS: 2,
  INVALID_CATEGORY_ID: 3,
  INVALID_STATE: 4,
  PRODUCT_CONSUMED: 5,
  PRODUCT_EXPIRED: 6,
  INVALID_MAKE: 7,
  INVALID_PICKUP_ADDRESS: 8,
} as const;
export type UpsertAdError = (typeof UpsertAdError)[keyof typeof UpsertAdError];

export const FormImagesValidationState = { IMAGES_UPLOADING: 1, NO_IMAGES_UPLOADED: 2, VALID: 3 } as const;
export type FormImagesValidationState =
  (typeof FormImagesValidationState)[keyof typeof FormImagesValidationState];

export const FreeAdUndertakingActions = {
  MARK_AS_FREE_AD_UNDERTAKING: "markAsFreeAdUndertaking",
  MARK_AS_FEATURED: "markAsFeatured",
} as const;
export type FreeAdUndertakingActions =
  (typeof FreeAdUndertakingActions)[keyof typeof FreeAdUndertakingActions];

/** Where on the posting screens a tracked event happens. */
export const IN_FORM_BODY = { page_type: PageType.ADD_LISTING, page_section: PageSection.BODY } as const;
export const IN_FORM_FOOTER = { page_type: PageType.ADD_LISTING, page_section: PageSection.FOOTER } as const;
export const ON_SUCCESS_SCREEN = {
  page_type: PageType.ADD_LISTING_SUCCESS,
  page_section: PageSection.BODY,
} as const;

/** The session errors that the review step shows under the phone number. */
export const PHONE_NUMBER_REFUSALS: readonly string[] = [
  SessionErrorKey.VALIDATION_ERROR,
  SessionErrorKey.INPUT,
  SessionErrorKey.ALREADY_IN_USE,
];
