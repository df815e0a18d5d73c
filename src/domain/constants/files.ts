/*
 * Ties several tables of strings about files and images to union types of the same name, derived
 * through ValueOf, so a value added to a table widens its type as well. The result of the form's
 * photo check is a numeric enum instead; it starts at 1, so no member is falsy.
 */
import type { ValueOf } from "./valueOf";

/**
 * A picked photo enters a draft as LOADING, and the draft is sent with its SUCCESS photos alone.
 */
export const ImageUploadState = {
  LOADING: "loading",
  SUCCESS: "success",
  FAILED: "failed",
} as const;
export type ImageUploadState = ValueOf<typeof ImageUploadState>;

/** Whether the photos of the ad form allow it to be sent. */
export enum FormImagesValidationState {
  IMAGES_UPLOADING = 1,
  NO_IMAGES_UPLOADED = 2,
  VALID = 3,
}

/** How the system's document picker is shown. */
export const FilePresentationStyle = {
  FULL_SCREEN: "fullScreen",
  PAGE_SHEET: "pageSheet",
  FORM_SHEET: "formSheet",
  OVER_FULL_SCREEN: "overFullScreen",
} as const;
export type FilePresentationStyle = ValueOf<typeof FilePresentationStyle>;

/**
 * The spelling differs between the values: cachesDirectory is plural, documentDirectory singular.
 */
export const CopyFileTo = {
  CACHE_DIRECTORY: "cachesDirectory",
  DOCUMENT_DIRECTORY: "documentDirectory",
} as const;
export type CopyFileTo = ValueOf<typeof CopyFileTo>;

/** File-name extensions. */
export const FileTypes = {
  PDF: "pdf",
  DOCX: "docx",
  DOC: "doc",
  TEXT: "txt",
} as const;
export type FileTypes = ValueOf<typeof FileTypes>;

/**
 * Holds the same strings as ImageUploadState, so the compiler accepts a value of one type for the
 * other.
 */
export const FileUploadState = {
  LOADING: "loading",
  SUCCESS: "success",
  FAILED: "failed",
} as const;
export type FileUploadState = ValueOf<typeof FileUploadState>;

/** Media types that may be attached. */
export const SupportedFile = {
  PDF: "application/pdf",
  DOC: "application/msword",
  DOCX: "application/vnd.openxmlformats-officedocument.wordprocessingml.document",
  TEXT: "text/plain",
} as const;
export type SupportedFile = ValueOf<typeof SupportedFile>;

export const PickFileError = {
  DOCUMENT_PICKER_CANCELED: "DOCUMENT_PICKER_CANCELED",
} as const;
export type PickFileError = ValueOf<typeof PickFileError>;
