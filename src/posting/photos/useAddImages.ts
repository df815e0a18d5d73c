import { _, BRANDING, computeDraftAdKey, isLowEndDevice, useLanguage, useSelector, useStore } from "src/core";
import {
  tellMostPhotos,
  useAddImages as useGalleryPicker,
  useShowGalleryPermissionsModal,
  useTakePhoto,
} from "src/generic";
import { useNavigateToSystemSettingsModal } from "src/navigation";
import { selectUserExternalID } from "src/session";
import { EventName, trackEventAction, transformAdForTracking } from "src/tracking";
import { insertPhotos } from "../actions";
import { IN_FORM_BODY } from "../constants";
import { awaitPhoto } from "../sagas/awaitedPhoto";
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
  const takePhoto = useTakePhoto({
    onImagesAdded: useInsertPhotos(),
    onPermissionError: () => openSettings(),
  });
  const language = useLanguage();
  const userExternalID = useSelector(selectUserExternalID);
  const draftKey = userExternalID ? computeDraftAdKey(userExternalID, language) : null;
  return () => awaitPhoto(draftKey, takePhoto);
}

function useAddImagesOptions(): { options: SheetOption[]; isFetching: boolean } {
  const [addImagesFromGallery, isFetching] = useAddImagesFromGallery();
  const camera = { title: _("Take a photo"), action: useTakeImageFromCamera() };
  const gallery = { title: _("Pick from gallery"), action: addImagesFromGallery };
  return { options: isLowEndDevice() ? [gallery] : [camera, gallery], isFetching };
}

export interface AddingImages {
  /** Offers the camera and the gallery, as long as the ad has room for a photo. */
  addImages: () => void;
  /** Whether chosen photos are awaited. */
  isFetching: boolean;
}

export function useAddImages(): AddingImages {
  const { dispatch, getState } = useStore();
  const { options, isFetching } = useAddImagesOptions();
  const addImages = () => {
    const event = { event: EventName.SELL_CLICK_UPLOAD_PHOTO, parameters: IN_FORM_BODY };
    dispatch(trackEventAction(event, transformAdForTracking(selectDraftAdAsFullAd(getState()))));
    if (selectPhotosExternalIDs(getState()).length < BRANDING.maxImagesPerListing) {
      showOptions(options);
    } else {
      tellMostPhotos();
    }
  };
  return { addImages, isFetching };
}
