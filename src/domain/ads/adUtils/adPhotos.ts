import { EMPTY_ARRAY } from "src/core";
import { AdFormat } from "../../constants";
import type { FullAd, ImageData } from "../../types";
import type { MaybeAd } from "./readableAd";

export const isFullAd = (ad: MaybeAd): ad is FullAd => ad?.format === AdFormat.FULL;

export function getAdPhotos(ad: MaybeAd): readonly ImageData[] {
  if (isFullAd(ad)) {
    return ad.photos ?? EMPTY_ARRAY;
  }
  return ad?.coverPhoto ? [ad.coverPhoto] : EMPTY_ARRAY;
}

export const getCoverPhoto = (ad: MaybeAd): ImageData | undefined =>
  isFullAd(ad) ? ad.photos?.[0] : ad?.coverPhoto;
