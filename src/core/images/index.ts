export { computeImageURL, type ImageReference } from "./imageURL";
export { resizeImage, resizeImages } from "./resize";
