import { _, BRANDING, isLowEndDevice, useSelector, useStore } from "src/core";
import {
  tellMostPhotos,
  useAddImages as useGalleryPicker,
  useShowGalleryPermissionsModal,
  useTakePhoto,
} from "src/generic";
import { useNavigateToSystemSettingsModal } from "src/navigation";
import { EventName, trackEventAction, transformAdForTracking } from "src/tracking";
import { insertPhotos } from "../actions";
import { IN_FORM_BODY } from "../constants";
import { selectDraftAdAsFullAd, selectPhotosExternalIDs } from "../selectors";
import type { SizedImage } from "../types";
import { type SheetOption, showOptions } from "./showOptions";

function useInsertPhotos() {
  const { dispatch } = useStore();
  return (images: SizedImage[]) => void dispatch(insertPhotos(images));
}

const useAddImagesFromGallery = () =>
  useGalleryPicker({
    onImagesAdded: useInsertPhotos(),
    onPermissionError: useShowGalleryPermissionsModal(),
    maxFiles: BRANDING.maxImagesPerListing - useSelector(selectPhotosExternalIDs).length,
  });

function useTakeImageFromCamera() {
  const openSettings = useNavigateToSystemSettingsModal(
    _("Camera permissions not provided"),
    _("Please provide permissions in order to take photos"),
  );
  return useTakePhoto({ onImagesAdded: useInsertPhotos(), onPermissionError: () => openSettings() });
}

function useAddImagesOptions(): SheetOption[] {
  const camera = { title: _("Take a photo"), action: useTakeImageFromCamera() };
  const gallery = { title: _("Pick from gallery"), action: useAddImagesFromGallery() };
  return isLowEndDevice() ? [gallery] : [camera, gallery];
}

function useShowAddImagesOptions(): () => void {
  const { getState } = useStore();
  const options = useAddImagesOptions();
  return () => {
    if (selectPhotosExternalIDs(getState()).length < BRANDING.maxImagesPerListing) {
      showOptions(options);
    } else {
      tellMostPhotos();
    }
  };
}

/** Gives a function that offers the camera and the gallery, as long as the ad has room for a photo. */
export function useAddImages(): () => void {
  const { dispatch, getState } = useStore();
  const showAddImagesOptions = useShowAddImagesOptions();
  return () => {
    const event = { event: EventName.SELL_CLICK_UPLOAD_PHOTO, parameters: IN_FORM_BODY };
    dispatch(trackEventAction(event, transformAdForTracking(selectDraftAdAsFullAd(getState()))));
    showAddImagesOptions();
  };
}
