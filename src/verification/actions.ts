import { createResourceActions } from "src/api";
import type { VerificationImagePurpose } from "src/domain";
import type { Photo } from "src/platform/cameraView";
import type { DraftImage } from "./types";

export const UserVerificationActions = Object.freeze({
  ...createResourceActions("USERVERIFICATION"),
  UPLOAD_IMAGE: "USERVERIFICATION/UPLOAD_IMAGE",
  INSERT_IMAGE: "USERVERIFICATION/INSERT_IMAGE",
  UPDATE_IMAGE: "USERVERIFICATION/UPDATE_IMAGE",
  REMOVE_IMAGE: "USERVERIFICATION/REMOVE_IMAGE",
  RETRY_IMAGE_UPLOAD: "USERVERIFICATION/RETRY_IMAGE_UPLOAD",
  CLEAR_DOCUMENT_IMAGES: "USERVERIFICATION/CLEAR_DOCUMENT_IMAGES",
  CLEAR_SELFIE_IMAGES: "USERVERIFICATION/CLEAR_SELFIE_IMAGES",
  SEND_OTP: "USERVERIFICATION/SEND_OTP",
  CLEAR_VERIFICATION: "USERVERIFICATION/CLEAR_VERIFICATION",
} as const);

interface TakenPhoto {
  photo: Pick<Photo, "path">;
  purpose: VerificationImagePurpose;
  /** The key of the camera's route. */
  cameraKey: string;
}

export const uploadPhoto = (taken: TakenPhoto) => ({ type: UserVerificationActions.UPLOAD_IMAGE, ...taken });

export const retryPhotoUpload = (externalID: string) => ({
  type: UserVerificationActions.RETRY_IMAGE_UPLOAD,
  externalID,
});

export const sendOTP = (phoneNumber: string) => ({ type: UserVerificationActions.SEND_OTP, phoneNumber });

/** Forgets the photos that were taken for a verification. */
export const clearDraftVerification = () => ({ type: UserVerificationActions.CLEAR_VERIFICATION });

export type DraftAction =
  | { type: typeof UserVerificationActions.INSERT_IMAGE; image: DraftImage }
  | {
      type: typeof UserVerificationActions.UPDATE_IMAGE;
      externalID: string;
      updatedData: Partial<DraftImage>;
    }
  | { type: typeof UserVerificationActions.REMOVE_IMAGE; externalID: string }
  | { type: typeof UserVerificationActions.CLEAR_DOCUMENT_IMAGES }
  | { type: typeof UserVerificationActions.CLEAR_SELFIE_IMAGES };
