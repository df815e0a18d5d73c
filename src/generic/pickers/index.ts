export { PickerErrorCode } from "./constants";
export { handlePickerError } from "./handlePickerError";
export { type PickerImage, transformImageToPickerImage } from "./pickerImage";
export { tellMostPhotos } from "./tellMostPhotos";
export { type PickerFile, useAddFile } from "./useAddFile";
export { useAddImages, useTakePhoto } from "./useAddImages";
export { useWaiting } from "./useWaiting";
