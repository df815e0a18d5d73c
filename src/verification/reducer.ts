import type { UnknownAction } from "redux";
import { createResourceReducer } from "src/api";
import { EMPTY_ARRAY, Resource, type RootState } from "src/core";
import { VerificationImagePurpose } from "src/domain";
import { type DraftAction, UserVerificationActions } from "./actions";
import type { DraftImage } from "./types";

type State = RootState[typeof Resource.USER_VERIFICATION];

const { reducer: resourceReducer } = createResourceReducer(Resource.USER_VERIFICATION);

function changeImages(images: readonly DraftImage[], action: DraftAction): readonly DraftImage[] | null {
  switch (action.type) {
    case UserVerificationActions.INSERT_IMAGE:
      return [...images, action.image];
    case UserVerificationActions.UPDATE_IMAGE:
      return images.map((image) =>
        image.externalID === action.externalID ? { ...image, ...action.updatedData } : image,
      );
    case UserVerificationActions.REMOVE_IMAGE:
      return images.filter(({ externalID }) => externalID !== action.externalID);
    // The selfies go too: they are compared with the document.
    case UserVerificationActions.CLEAR_DOCUMENT_IMAGES:
      return EMPTY_ARRAY;
    case UserVerificationActions.CLEAR_SELFIE_IMAGES:
      return images.filter(({ purpose }) => purpose !== VerificationImagePurpose.FACE);
    default:
      return null;
  }
}

export function userVerificationReducer(state: State | undefined, action: UnknownAction): State {
  const next: State = resourceReducer(state, action);
  if (action.type === UserVerificationActions.CLEAR_VERIFICATION) {
    return { ...next, draftVerification: {} };
  }
  const images = changeImages(next.draftVerification?.images ?? EMPTY_ARRAY, action as DraftAction);
  return images ? { ...next, draftVerification: { images } } : next;
}
