export { computeImageURL, type ImageReference, type ThumbnailOptions } from "./imageURL";
export { resizeImage, resizeImages, type SizeBox } from "./resize";
