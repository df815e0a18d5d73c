import { useCallback } from "react";
import { BRANDING, useSelector } from "src/core";
import { imagePicker } from "src/platform/imagePicker";
import { selectUserExternalID } from "src/session/user/selectors";
import { useShowGalleryPermissionsModal, validateGalleryPermissions } from "../permissions";
import { PickerErrorCode } from "./constants";
import { handlePickerError } from "./handlePickerError";
import { type PickerImage, transformImageToPickerImage } from "./pickerImage";
import { tellMostPhotos } from "./tellMostPhotos";
import { useWaiting } from "./useWaiting";

interface TakePhotoOptions {
  onImagesAdded: (images: PickerImage[]) => void;
  /** Only the system's settings can help. */
  onPermissionError: (error: unknown) => void;
}

interface AddImagesOptions extends TakePhotoOptions {
  multiple?: boolean;
  maxFiles?: number;
}

/** Gives a function that lets the person choose photos from the gallery, and whether the chosen ones are awaited. */
export function useAddImages({
  onPermissionError,
  onImagesAdded,
  multiple = true,
  maxFiles = BRANDING.maxImagesPerListing,
}: AddImagesOptions): [addImages: () => Promise<void>, isFetching: boolean] {
  const userExternalID = useSelector(selectUserExternalID);
  const [isPicking, waitFor] = useWaiting();
  const addImages = useCallback(async () => {
    try {
      await validateGalleryPermissions();
      const { images, failure } = await waitFor(imagePicker.openGallery({ multiple, maxFiles }));
      onImagesAdded(images.slice(0, maxFiles).map(transformImageToPickerImage(userExternalID)));
      if (failure) {
        handlePickerError(failure, { [PickerErrorCode.TOO_MANY_IMAGES]: tellMostPhotos });
      }
    } catch (error) {
      handlePickerError(error, { [PickerErrorCode.NO_LIBRARY_PERMISSION]: onPermissionError });
    }
  }, [onPermissionError, onImagesAdded, multiple, maxFiles, userExternalID, waitFor]);
  return [addImages, imagePicker.fetchesPictures && isPicking];
}

/** Gives a function that takes one photo with the device's camera. */
export function useTakePhoto({ onPermissionError, onImagesAdded }: TakePhotoOptions): () => Promise<void> {
  const userExternalID = useSelector(selectUserExternalID);
  const showGalleryPermissionsModal = useShowGalleryPermissionsModal();
  return useCallback(async () => {
    try {
      const photo = await imagePicker.openCamera();
      onImagesAdded([transformImageToPickerImage(userExternalID)(photo)]);
    } catch (error) {
      handlePickerError(error, {
        [PickerErrorCode.PICKER_NO_CAMERA_PERMISSION]: onPermissionError,
        [PickerErrorCode.NO_CAMERA_PERMISSION]: onPermissionError,
        [PickerErrorCode.NO_LIBRARY_PERMISSION]: showGalleryPermissionsModal,
      });
    }
  }, [onPermissionError, onImagesAdded, showGalleryPermissionsModal, userExternalID]);
}
