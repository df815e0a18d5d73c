import { createSelector } from "reselect";
import { createResourceSelector, selectIsUserVerificationEnabled } from "src/api";
import { EMPTY_ARRAY, Resource, type RootState } from "src/core";
import { ImageUploadState, VerificationImagePurpose, VerifiedUserStatus } from "src/domain";
import { selectIsRegularUser } from "src/session";
import type { DraftImage } from "./types";

export const selectUserVerification = createResourceSelector(Resource.USER_VERIFICATION);

export const selectIsUserVerified = (state: RootState): boolean =>
  selectUserVerification(state)?.status === VerifiedUserStatus.APPROVED;

/** Agents are vouched for by their agency. */
export const selectCanBeVerified = (state: RootState): boolean =>
  selectIsUserVerificationEnabled(state) && selectIsRegularUser(state);

export const selectDraftVerification = (state: RootState) => state.userVerification.draftVerification;

export const selectDraftImages = (state: RootState): readonly DraftImage[] =>
  selectDraftVerification(state)?.images ?? EMPTY_ARRAY;

const isSelfie = ({ purpose }: DraftImage) => purpose === VerificationImagePurpose.FACE;
const toIDs = (images: readonly DraftImage[]) => images.map(({ externalID }) => externalID);
const areUploaded = (images: readonly DraftImage[]) =>
  images.every(({ state }) => state === ImageUploadState.SUCCESS);

const selectDocuments = createSelector([selectDraftImages], (images) =>
  images.filter((image) => !isSelfie(image)),
);
const selectSelfies = createSelector([selectDraftImages], (images) => images.filter(isSelfie));

export const selectDocumentsExternalIDs = createSelector([selectDocuments], toIDs);
export const selectSelfiesExternalIDs = createSelector([selectSelfies], toIDs);
export const selectAreDocumentsUploaded = (state: RootState) => areUploaded(selectDocuments(state));
export const selectAreSelfiesUploaded = (state: RootState) => areUploaded(selectSelfies(state));
export const selectDocumentsCount = (state: RootState) => selectDocuments(state).length;
export const selectSelfiesCount = (state: RootState) => selectSelfies(state).length;
export const selectDocumentsPurpose = (state: RootState) => selectDocuments(state)[0]?.purpose;

export const selectPhoto = (state: RootState, externalID: string): DraftImage | null =>
  selectDraftImages(state).find((image) => image.externalID === externalID) ?? null;
