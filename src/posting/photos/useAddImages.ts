import { _, BRANDING, isLowEndDevice, useStore } from "src/core";
import { useAddImages as useGalleryPicker, useShowGalleryPermissionsModal, useTakePhoto } from "src/generic";
import { useNavigateToSystemSettingsModal } from "src/navigation";
import { alerts } from "src/platform/alerts";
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
  useGalleryPicker({ onImagesAdded: useInsertPhotos(), onPermissionError: useShowGalleryPermissionsModal() });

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
    const most = BRANDING.maxImagesPerListing;
    if (selectPhotosExternalIDs(getState()).length < most) {
      showOptions(options);
    } else {
      alerts.alert(_("You can add at most {0} photos.", { 0: most }));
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
