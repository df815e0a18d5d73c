import { sendPhoto } from "src/api";
import { _, ErrorTracker, resizeImage, select } from "src/core";
import { ImageUploadState, VerificationImagePurpose } from "src/domain";
import {
  type ActionBuilder,
  getTopRouteKey,
  MainRoutes,
  navigationDispatch,
  replaceLastScreen,
} from "src/navigation";
import { selectUserExternalID } from "src/session";
import { createScreenTrackingEvent, EventName, PageSection, PageType, trackEventAction } from "src/tracking";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { v4 as createUUID } from "uuid";
import {
  type DraftAction,
  type retryPhotoUpload,
  UserVerificationActions,
  type uploadPhoto,
} from "../actions";
import { selectDocumentsCount, selectPhoto, selectSelfiesCount } from "../selectors";
import type { DraftImage } from "../types";
import { removeFile } from "./photoFiles";

const { ID, FACE } = VerificationImagePurpose;
const UPLOAD_BOX = { width: 1000, height: 1000 };
const NO_ACCESS_HEADER = "";

const setState = (externalID: string, state: ImageUploadState) =>
  put<DraftAction>({ type: UserVerificationActions.UPDATE_IMAGE, externalID, updatedData: { state } });

function* send({ externalID, url }: DraftImage): SagaGenerator<void> {
  const userExternalID = (yield* select(selectUserExternalID)) ?? "";
  yield* sendPhoto(
    url,
    async (api) => (await api.userVerificationImagePresignedURL(userExternalID, externalID))?.presignedURL,
    NO_ACCESS_HEADER,
  );
}

export function* uploadImage(image: DraftImage, resize = true): SagaGenerator<void> {
  const sent = resize ? yield* call(() => resizeImage(image, UPLOAD_BOX)) : image;
  try {
    yield* send(sent);
    yield* setState(image.externalID, ImageUploadState.SUCCESS);
  } catch (error) {
    // The file of a photo that was discarded meanwhile is gone, which is no fault.
    if (yield* select(selectPhoto, image.externalID)) {
      ErrorTracker.captureException(error);
    }
    yield* setState(image.externalID, ImageUploadState.FAILED);
  } finally {
    if (sent.url !== image.url) {
      yield* call(removeFile, sent.url);
    }
  }
}

interface NextScreen {
  /** What analytics calls the photo that was taken. */
  photoName: string;
  open: ActionBuilder;
}

function findScreenAfterDocument(purpose: VerificationImagePurpose, taken: number): NextScreen {
  if (purpose === ID && taken === 0) {
    return {
      photoName: "ID1",
      open: replaceLastScreen(MainRoutes.USER_VERIFICATION_CAPTURE_DOCUMENT_IMAGE, {
        title: _("Back of your ID"),
        purpose,
      }),
    };
  }
  return {
    photoName: purpose === ID ? "ID2" : "passport",
    open: replaceLastScreen(MainRoutes.USER_VERIFICATION_PREVIEW_DOCUMENTS),
  };
}

const findScreenAfterSelfie = (taken: number): NextScreen =>
  taken === 0
    ? {
        photoName: "photo1",
        open: replaceLastScreen(MainRoutes.USER_VERIFICATION_CAPTURE_FACE_IMAGE, {
          title: _("Side of your face"),
        }),
      }
    : { photoName: "photo2", open: replaceLastScreen(MainRoutes.USER_VERIFICATION_PREVIEW_FACE_IMAGE) };

/** Tracks the photo, and answers the stack action that opens what follows it. */
export function* computeNextScreenOptions(purpose: VerificationImagePurpose): SagaGenerator<ActionBuilder> {
  const isSelfie = purpose === FACE;
  const { photoName, open } = isSelfie
    ? findScreenAfterSelfie(yield* select(selectSelfiesCount))
    : findScreenAfterDocument(purpose, yield* select(selectDocumentsCount));
  const [page, event] = isSelfie
    ? [PageType.VERIFICATION_TAKE_SELFIES, EventName.VERIFICATION_CAPTURE_PHOTO]
    : [PageType.VERIFICATION_SCAN_DOCUMENTS, EventName.VERIFICATION_CAPTURE_DOCUMENTS];
  yield* put(
    trackEventAction(createScreenTrackingEvent(page, event, PageSection.BODY, { value: photoName })),
  );
  return open;
}

/** A photo may be finished only when its camera was left, perhaps for another one. */
export function* handlePhotosFlow({
  photo,
  purpose,
  cameraKey,
}: ReturnType<typeof uploadPhoto>): SagaGenerator<void> {
  const url = `file://${photo.path}`;
  if (getTopRouteKey() !== cameraKey) {
    yield* call(removeFile, url);
    return;
  }
  navigationDispatch(yield* computeNextScreenOptions(purpose));
  const image = { externalID: createUUID(), url, localPath: url, purpose, state: ImageUploadState.LOADING };
  yield* put<DraftAction>({ type: UserVerificationActions.INSERT_IMAGE, image });
  yield* uploadImage(image);
}

export function* retryImageUploadSaga({
  externalID,
}: ReturnType<typeof retryPhotoUpload>): SagaGenerator<void> {
  const image = yield* select(selectPhoto, externalID);
  if (image?.state === ImageUploadState.FAILED) {
    yield* setState(externalID, ImageUploadState.LOADING);
    yield* uploadImage(image, false);
  }
}
