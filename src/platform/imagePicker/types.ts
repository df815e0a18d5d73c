import type { DeviceError } from "../deviceError.ts";

export interface PickedImage {
  /** A "file://" address. */
  path: string;
  width: number;
  height: number;
  /** Bytes. */
  size: number;
  filename: string | null;
}

export interface PickOptions {
  /** Lets the person choose a part of the picture in a round frame; the picture comes back square. */
  cropInCircle?: boolean;
}

interface GalleryOptions extends PickOptions {
  multiple: boolean;
  maxFiles: number;
}

interface GalleryPick {
  images: PickedImage[];
  /** Why some of the chosen pictures are not among them. */
  failure?: DeviceError;
}

/** "not taken" after "Cancel", "lost" where its file is gone or broken. */
export type AbandonedPhoto = { path: string } | "not taken" | "lost";

/** Failures are of the class `DeviceError` with one of the codes below. */
export interface ImagePicker {
  /** Whether chosen pictures may still be on their way from a cloud when the gallery has closed. */
  readonly fetchesPictures: boolean;
  openGallery(options: GalleryOptions): Promise<GalleryPick>;
  openCamera(options?: PickOptions): Promise<PickedImage>;
  /** For Android, which may end the app behind its camera. */
  readonly abandoned?: {
    /** Names the photos that are there before the camera opens. */
    listPhotos(): readonly string[];
    /** Finds at the next start, before leftover files are removed, what the camera has stored besides. */
    findPhoto(earlier: readonly string[]): Promise<AbandonedPhoto>;
  };
}

export const ImagePickerFailure = {
  CANCELLED: "E_PICKER_CANCELLED",
  NO_IMAGE_DATA: "NO_IMAGE_DATA_FOUND",
  NOT_FETCHED: "E_PICTURE_NOT_FETCHED",
  TOO_MANY_IMAGES: "E_TOO_MANY_IMAGES",
  NO_LIBRARY_PERMISSION: "E_NO_LIBRARY_PERMISSION",
  NO_CAMERA_PERMISSION: "E_PICKER_NO_CAMERA_PERMISSION",
  CAMERA_NOT_AVAILABLE: "E_CAMERA_IS_NOT_AVAILABLE",
  FAILED_TO_OPEN_CAMERA: "E_FAILED_TO_OPEN_CAMERA",
} as const;
