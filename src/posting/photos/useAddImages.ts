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

function useAddImagesOptions(): SheetOption[] {
  const { dispatch } = useStore();
  const onImagesAdded = (images: SizedImage[]) => void dispatch(insertPhotos(images));
  const addImagesFromGallery = useGalleryPicker({
    onImagesAdded,
    onPermissionError: useShowGalleryPermissionsModal(),
  });
  const openSettings = useNavigateToSystemSettingsModal(
    _("Camera permissions not provided"),
    _("Please provide permissions in order to take photos"),
  );
  const takeImageFromCamera = useTakePhoto({ onImagesAdded, onPermissionError: () => openSettings() });
  return [
    ...(isLowEndDevice() ? [] : [{ title: _("Take a photo"), action: takeImageFromCamera }]),
    { title: _("Pick from gallery"), action: addImagesFromGallery },
  ];
}

/** Gives a function that offers the camera and the gallery, as long as the ad has room for a photo. */
export function useAddImages(): () => void {
  const { dispatch, getState } = useStore();
  const options = useAddImagesOptions();
  return () => {
    const event = { event: EventName.SELL_CLICK_UPLOAD_PHOTO, parameters: IN_FORM_BODY };
    dispatch(trackEventAction(event, transformAdForTracking(selectDraftAdAsFullAd(getState()))));
    const most = BRANDING.maxImagesPerListing;
    if (selectPhotosExternalIDs(getState()).length < most) {
      showOptions(options);
    } else {
      alerts.alert(_("You can add at most {0} photos.", { 0: most }));
    }
  };
}
