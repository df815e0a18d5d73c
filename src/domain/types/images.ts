import type { ImageUploadState } from "../constants";

/** A photo on screen. */
export interface ImageData {
  /** Names the thumbnails; a photo without one shows its url. */
  id: number | null;
  externalID: string;
  /** A remote address, or the name of one of the app's own pictures. */
  url: string;
  /** The local file, while the photo is on the device. */
  src?: string;
  orderIndex: number;
}

/** A photo handed over by the image picker. */
export interface PickerImage {
  url: string;
  externalID: string;
  id?: number | null;
  src?: string;
}

/** A photo of the draft ad. */
export interface ImageUploadData {
  url: string;
  externalID: string;
  /** Only photos of an ad that the service already has carry one. */
  id?: number | null;
  src: string;
  state: ImageUploadState;
}

/** A photo as the ad form sends it. */
export interface ImageDTO {
  order_index: number;
  external_id: string;
  is_main: boolean;
  url: string | null;
  id?: number | null;
}
