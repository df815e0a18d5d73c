/*
 * Keeps a draft's photos as one record: each photo sits under its external ID, and the externalIDs
 * list beside them holds the order. Readers walk that list, so a photo missing from it is neither
 * shown nor sent.
 */
import { ImageUploadState } from "../constants";
import type { DraftPhotos, ImageData, ImageDTO, ImageUploadData, PickerImage } from "../types";

/**
 * The externalIDs key holds a list, not a photo, so an array found under the given key counts as
 * no photo.
 */
export function getDraftPhoto(
  photos: DraftPhotos | null | undefined,
  externalID: string,
): ImageUploadData | undefined {
  const photo = photos?.[externalID];
  return Array.isArray(photo) ? undefined : photo;
}

/** The photos in the order shown. */
export const getDraftPhotos = (photos: DraftPhotos | null | undefined): ImageUploadData[] =>
  (photos?.externalIDs ?? []).flatMap((externalID) => getDraftPhoto(photos, externalID) ?? []);

/**
 * Filtering keeps the order, and later positions are counted on what remains.
 */
export const getUploadedPhotos = (photos: DraftPhotos | null | undefined): ImageUploadData[] =>
  getDraftPhotos(photos).filter((photo) => photo.state === ImageUploadState.SUCCESS);

/**
 * With a uploaded, b failed and c uploaded, a gets index 0 and is the main photo, and c gets index
 * 1.
 */
export const transformDraftAdPhotosToImageDTO = (photos: DraftPhotos | null | undefined): ImageDTO[] =>
  getUploadedPhotos(photos).map((photo, position) => ({
    order_index: position,
    external_id: photo.externalID,
    is_main: position === 0,
    url: photo.url || null,
    id: photo.id,
  }));

export const transformImageUploadDataToImageData = (
  photo: ImageUploadData,
  orderIndex: number,
): ImageData => ({
  url: photo.url,
  src: photo.src,
  orderIndex,
  externalID: photo.externalID,
  id: photo.id ?? null,
});

/**
 * The map position arrives as orderIndex.
 */
export const transformDraftAdPhotosToImageData = (photos: DraftPhotos | null | undefined): ImageData[] =>
  getUploadedPhotos(photos).map(transformImageUploadDataToImageData);

/** A picked photo as it enters the draft, before its upload. */
export const transformPickerImageDataToImageUploadData = (image: PickerImage): ImageUploadData => ({
  url: image.url,
  externalID: image.externalID,
  id: image.id,
  src: image.src || image.url,
  state: ImageUploadState.LOADING,
});

/**
 * The list is written last, so no photo's key can replace it.
 */
export const createDraftPhotos = (photos: readonly ImageUploadData[]): DraftPhotos => ({
  ...Object.fromEntries(photos.map((photo) => [photo.externalID, photo])),
  externalIDs: photos.map(({ externalID }) => externalID),
});
