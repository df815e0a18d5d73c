import { system } from "src/platform/system";
import { KORDA_API } from "../config";
import { ThumbnailSize, ThumbnailSizeValues } from "../constants";
import { fs } from "../files/paths";

export interface ImageReference {
  id?: string | number | null;
  /** A complete address, for when there is no thumbnail. */
  url?: string | null;
  /** A photo on the device that is not uploaded yet. */
  src?: string | null;
}

interface ThumbnailOptions {
  size?: ThumbnailSize;
  encoding?: string;
  bucket?: string;
}

const FIRST_ANDROID_WITH_WEBP = 23;

const platformEncoding =
  system.isIOS || Number(system.osVersion) >= FIRST_ANDROID_WITH_WEBP ? "webp" : "jpeg";

export function computeImageURL(
  image?: ImageReference | null,
  { size = ThumbnailSize.SMALL, encoding = platformEncoding, bucket = "thumbnails" }: ThumbnailOptions = {},
): string | null {
  if (!image) {
    return null;
  }
  if (image.src && fs.isLocalURI(image.src)) {
    return image.src;
  }
  if (!image.id || !KORDA_API.thumbnailsURL) {
    return image.url ?? null;
  }
  const { width, height } = ThumbnailSizeValues[size] ?? ThumbnailSizeValues[ThumbnailSize.NORMAL];
  return `${KORDA_API.thumbnailsURL}/${bucket}/${image.id}-${width}x${height}.${encoding}`;
}
