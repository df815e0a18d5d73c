import type { UnknownAction } from "redux";
import { createResourceReducer, ResourceActionStatus } from "src/api";
import { Resource } from "src/core";
import {
  createDraftPhotos,
  type DraftAd,
  type DraftPhotos,
  getDraftPhoto,
  getDraftPhotos,
  type UpsertAdReply,
} from "src/domain";
import {
  type addPhotosToDraft,
  DraftAdActions,
  type removePhoto,
  type reorderPhotos,
  type updateDraftAd,
  type updatePhoto,
} from "./actions";
import { defaultDraftAd, FlowStatus } from "./constants";
import { withKey } from "./draftKeys";
import type { DraftAdState } from "./types";

export const adLimitsReducer = createResourceReducer(Resource.AD_LIMITS).reducer;

const { reducer: resourceReducer } = createResourceReducer(Resource.DRAFT_AD);
const initialState: DraftAdState = resourceReducer(undefined, { type: DraftAdActions.RESET });

type PhotosAction = ReturnType<
  typeof addPhotosToDraft | typeof updatePhoto | typeof removePhoto | typeof reorderPhotos
>;

function changePhotos(photos: DraftPhotos, action: PhotosAction): DraftPhotos {
  const order = photos.externalIDs ?? [];
  switch (action.type) {
    case DraftAdActions.INSERT_PHOTOS:
      return createDraftPhotos([...getDraftPhotos(photos), ...action.photos]);
    case DraftAdActions.UPDATE_PHOTO: {
      const photo = getDraftPhoto(photos, action.externalID);
      // The upload of a photo that was removed meanwhile still reports its end.
      return photo ? { ...photos, [action.externalID]: { ...photo, ...action.updatedData } } : photos;
    }
    case DraftAdActions.REMOVE_PHOTO: {
      const { [action.photoExternalID]: _removed, ...others } = photos;
      return { ...others, externalIDs: order.filter((externalID) => externalID !== action.photoExternalID) };
    }
    case DraftAdActions.REORDER_PHOTOS:
      return { ...photos, externalIDs: [...action.photoExternalIDs] };
  }
}

function withPhotos(draft: DraftAd | null, action: PhotosAction): DraftAd | null {
  const before = draft?.photos ?? {};
  const photos = changePhotos(before, action);
  return photos === before ? draft : { ...draft, photos };
}

const withReply = (draft: DraftAd | null, reply: UpsertAdReply): DraftAd => ({
  ...draft,
  id: reply.id,
  externalID: String(reply.external_id),
  state: reply.state,
  product: reply.product,
  orderID: reply.product_purchase_id,
  isUploaded: true,
});

const withDraft = (state: DraftAdState, data: DraftAd | null): DraftAdState =>
  data === state.data ? state : { ...state, data };

type DraftAction =
  | PhotosAction
  | ReturnType<typeof updateDraftAd>
  | { type: typeof DraftAdActions.UPDATE_DRAFT_AD_KEY; key: string; data: unknown }
  | { type: typeof DraftAdActions.INSERT; data: UpsertAdReply }
  | { type: (typeof DraftAdActions)["CLEAR_DRAFT_AD" | "POST_SUCCESS" | "CREATE_AD"] }
  | { type: (typeof DraftAdActions)["CREATE" | "SET"] };

export function draftAdReducer(state: DraftAdState = initialState, anyAction: UnknownAction): DraftAdState {
  const action = anyAction as DraftAction;
  switch (action.type) {
    case DraftAdActions.CLEAR_DRAFT_AD:
      return { ...initialState, data: defaultDraftAd, flowStatus: null };
    case DraftAdActions.UPDATE_DRAFT_AD:
      return withDraft(state, action.ad);
    case DraftAdActions.UPDATE_DRAFT_AD_KEY:
      return withDraft(state, withKey(state.data, action.key, action.data));
    case DraftAdActions.INSERT_PHOTOS:
    case DraftAdActions.UPDATE_PHOTO:
    case DraftAdActions.REMOVE_PHOTO:
    case DraftAdActions.REORDER_PHOTOS:
      return withDraft(state, withPhotos(state.data, action));
    // The creation stays loading until the next screen is chosen.
    case DraftAdActions.INSERT:
      return { ...state, data: withReply(state.data, action.data), flowStatus: null };
    case DraftAdActions.POST_SUCCESS:
      return {
        ...state,
        creation: { error: null, status: ResourceActionStatus.SUCCESS },
        flowStatus: FlowStatus.FINISHED,
      };
    case DraftAdActions.CREATE_AD:
      return { ...state, creation: initialState.creation };
    case DraftAdActions.CREATE:
      return { ...resourceReducer(state, action), flowStatus: FlowStatus.FINISHED };
    case DraftAdActions.SET:
      return { ...resourceReducer(state, action), flowStatus: FlowStatus.STARTED };
    default:
      return resourceReducer(state, anyAction);
  }
}
