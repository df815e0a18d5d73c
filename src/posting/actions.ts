import { buffers, channel } from "redux-saga";
import { actionsOfResource } from "src/api";
import { DraftAdCommands, type PostAdRefererAction, Resource } from "src/core";
import type { Ad, Category, DraftAd, ImageUploadData } from "src/domain";
import type { TrackedEvent } from "src/tracking/types";
import type {
  DraftKey,
  DraftValues,
  EditAdParams,
  FreeAdUndertakingMessage,
  PreviewAdMessage,
  SizedImage,
} from "./types";

export const DraftAdActions = Object.freeze({
  ...actionsOfResource(Resource.DRAFT_AD),
  ...DraftAdCommands,
  UPDATE_DRAFT_AD_KEY: "DRAFTAD/UPDATE_DRAFT_KEY",
  UPDATE_DRAFT_AD: "DRAFTAD/UPDATE_DRAFT",
  UPLOAD_PHOTOS: "DRAFTAD/UPLOAD_PHOTOS",
  INSERT_PHOTOS: "DRAFTAD/INSERT_PHOTOS",
  UPDATE_PHOTO: "DRAFTAD/UPDATE_PHOTO",
  REMOVE_PHOTO: "DRAFTAD/REMOVE_PHOTO",
  RETRY_PHOTO_UPLOAD: "DRAFTAD/RETRY_PHOTO_UPLOAD",
  REORDER_PHOTOS: "DRAFTAD/REORDER_PHOTOS",
  POST_SUCCESS: "DRAFTAD/POST_SUCCESS",
  PERSIST_DRAFT_AD: "DRAFTAD/PERSIST_DRAFT_AD",
  SUBMIT_AD: "DRAFTAD/SUBMIT_AD",
  BEGIN_AD: "DRAFTAD/BEGIN_AD",
  CATCH_UP: "DRAFTAD/CATCH_UP",
} as const);

const {
  UPDATE_DRAFT_AD_KEY,
  CLEAR_DRAFT_AD,
  UPDATE_DRAFT_AD,
  UPLOAD_PHOTOS,
  INSERT_PHOTOS,
  UPDATE_PHOTO,
  REMOVE_PHOTO,
  RETRY_PHOTO_UPLOAD,
  REORDER_PHOTOS,
  EDIT_AD,
  CREATE_AD,
} = DraftAdActions;

export const AdLimitsActions = actionsOfResource(Resource.AD_LIMITS);

export const updateDraftAdField = <Key extends DraftKey>(key: Key, data: DraftValues[Key]) => ({
  type: UPDATE_DRAFT_AD_KEY,
  key,
  data,
});

export const updateDraftAd = (ad: DraftAd) => ({ type: UPDATE_DRAFT_AD, ad });

export const clearDraftAd = () => ({ type: CLEAR_DRAFT_AD });

export const persistDraftAd = () => ({ type: DraftAdActions.PERSIST_DRAFT_AD });

/** Begins an ad of the category, or goes on with the one that was left unfinished. */
export const beginAd = (category: Category) => ({ type: DraftAdActions.BEGIN_AD, category });

/** Opens the form of a new ad, if the user may post. */
export const createAd = (categoryID: number) => ({ type: CREATE_AD, params: { categoryID } });

/** Loads an ad into the draft and opens its form, if the user may edit it. */
export const editAd = (params: EditAdParams, replaceScreen = false) => ({
  type: EDIT_AD,
  params,
  replaceScreen,
});

/** Brings an open edit up to the ad as it is by now. */
export const catchUp = () => ({ type: DraftAdActions.CATCH_UP });

export const submitAd = () => ({ type: DraftAdActions.SUBMIT_AD });

/** Starts the upload of picked images, which enter the draft once they have passed the checks. */
export const insertPhotos = (images: readonly SizedImage[]) => ({ type: UPLOAD_PHOTOS, images });

export const addPhotosToDraft = (photos: readonly ImageUploadData[]) => ({ type: INSERT_PHOTOS, photos });

export const updatePhoto = (externalID: string, updatedData: Partial<ImageUploadData>) => ({
  type: UPDATE_PHOTO,
  externalID,
  updatedData,
});

export const removePhoto = (photoExternalID: string) => ({ type: REMOVE_PHOTO, photoExternalID });

export const retryPhotoUpload = (photoExternalID: string) => ({ type: RETRY_PHOTO_UPLOAD, photoExternalID });

export const reorderPhotos = (photoExternalIDs: readonly string[]) => ({
  type: REORDER_PHOTOS,
  photoExternalIDs,
});

export const FreeAdUndertakingChannel = channel<FreeAdUndertakingMessage>(buffers.expanding(2));

export const PreviewAdActionChannel = channel<PreviewAdMessage>(buffers.expanding(2));

/** Tracks the press and shows the ad, or the free-ad undertaking first. */
export const previewAd = (ad: Ad, event: TrackedEvent, referer?: PostAdRefererAction): void =>
  PreviewAdActionChannel.put({ ad, event, referer });
