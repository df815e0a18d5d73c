export { VideoGallery, type VideoGalleryProps } from "./VideoGallery";
