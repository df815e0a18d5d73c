export { VideoGallery } from "./VideoGallery";
