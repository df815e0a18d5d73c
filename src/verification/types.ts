import type { Resource } from "src/core";
import type {
  ImageUploadState,
  UserVerification,
  VerificationImage,
  VerificationImageDTO,
  VerificationImagePurpose,
} from "src/domain";
import type { MainRoutes } from "src/navigation/constants";

export interface DraftImage extends VerificationImage {
  /** The photo as it was taken, at full size. */
  url: string;
  /** What the previews show. */
  localPath: string;
  state: ImageUploadState;
}

/** The photos taken so far, in their order. It lives in memory only. */
interface DraftVerification {
  images?: readonly DraftImage[];
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.USER_VERIFICATION]: {
      data: UserVerification;
      params: { userExternalID: string | undefined };
      creation: { userExternalID: string; images: readonly VerificationImageDTO[] };
      state: { readonly draftVerification?: DraftVerification };
    };
  }
}

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.USER_VERIFICATION_OTP]: { phoneNumber: string };
    [MainRoutes.USER_VERIFICATION_CAPTURE_DOCUMENT_IMAGE]: {
      title: string;
      purpose: VerificationImagePurpose;
    };
    [MainRoutes.USER_VERIFICATION_CAPTURE_FACE_IMAGE]: { title: string };
  }
}
