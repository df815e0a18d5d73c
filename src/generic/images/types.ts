import type { ReactElement } from "react";

/** What is needed of a photo to show it. */
export interface GalleryPhoto {
  /** Names the thumbnails; 0 or nothing when there are none. */
  id?: number | null;
  url?: string | null;
  /** The local file of a photo that isn't uploaded yet. */
  src?: string | null;
}

export type RenderPhoto<Photo extends GalleryPhoto = GalleryPhoto> = (cell: {
  item: Photo;
  index: number;
}) => ReactElement | null;
