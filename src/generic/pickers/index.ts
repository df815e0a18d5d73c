export { PickerErrorCode } from "./constants";
export { handlePickerError, type PickerErrorHandlers } from "./handlePickerError";
export { type PickerImage, transformImageToPickerImage } from "./pickerImage";
export { type PickerFile, useAddFile } from "./useAddFile";
export { type AddImagesOptions, type TakePhotoOptions, useAddImages, useTakePhoto } from "./useAddImages";
