import { ImageUploadState } from "../constants";

interface ImageSize {
  width?: number;
  height?: number;
}

export const ImageUtils = {
  isImageUploaded: (image: { state?: ImageUploadState } | null | undefined): boolean =>
    image?.state === ImageUploadState.SUCCESS,

  /** Whether the longer side is at most so many times the shorter one. */
  isValidAspectRatio: ({ width = 0, height = 0 }: ImageSize, ratio: number): boolean =>
    width > 0 && height > 0 && height / width + width / height <= ratio + 1 / ratio,
};
