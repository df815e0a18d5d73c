export const ThumbnailSize = {
  MICRO: "62x57",
  TINY: "120x90",
  SMALL: "240x180",
  NORMAL: "400x300",
  MEDIUM: "600x450",
  LARGE: "800x600",
} as const;
export type ThumbnailSize = (typeof ThumbnailSize)[keyof typeof ThumbnailSize];

/** Who may read an uploaded file. */
export const ACL = {
  PUBLIC_READ: "public-read",
} as const;
export type ACL = (typeof ACL)[keyof typeof ACL];

export const ThumbnailSizeValues: Readonly<Record<ThumbnailSize, { width: number; height: number }>> = {
  [ThumbnailSize.MICRO]: { width: 62, height: 57 },
  [ThumbnailSize.TINY]: { width: 120, height: 90 },
  [ThumbnailSize.SMALL]: { width: 240, height: 180 },
  [ThumbnailSize.NORMAL]: { width: 400, height: 300 },
  [ThumbnailSize.MEDIUM]: { width: 600, height: 450 },
  [ThumbnailSize.LARGE]: { width: 800, height: 600 },
};
