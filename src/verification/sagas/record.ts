import {
  createKordaCreationResourceSaga,
  createKordaFetchResourceSaga,
  createResource,
  type FetchResourceAction,
  loadResource,
  ResourceFetchReason,
  type ResourceParams,
  selectIsResourceCreationInErrorState,
} from "src/api";
import { Resource, select } from "src/core";
import { transformVerificationImageToDTO, type UserVerification } from "src/domain";
import { withResourceLoadingModal } from "src/modals";
import {
  goToSubmittedVerification,
  keepOnlyTabRoutes,
  ModalRoutes,
  navigationDispatch,
} from "src/navigation";
import { selectUserExternalID } from "src/session";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { clearDraftVerification, UserVerificationActions } from "../actions";
import { selectCanBeVerified, selectDraftImages, selectUserVerification } from "../selectors";

const { USER_VERIFICATION } = Resource;

export const fetchUserVerification = createKordaFetchResourceSaga(USER_VERIFICATION, UserVerificationActions);
const submitVerification = createKordaCreationResourceSaga(USER_VERIFICATION, UserVerificationActions);
const selectHasSubmissionFailed = selectIsResourceCreationInErrorState(USER_VERIFICATION);

/** A held record stays meanwhile, so that nobody who is verified is invited to become so. */
export function* fetchUserVerificationSaga(
  action: FetchResourceAction<ResourceParams<typeof USER_VERIFICATION>>,
): SagaGenerator<UserVerification | null> {
  if (!(yield* select(selectCanBeVerified))) {
    return null;
  }
  const reason = (yield* select(selectUserVerification))
    ? ResourceFetchReason.BACKGROUND_REFRESH
    : action.reason;
  return yield* fetchUserVerification({ ...action, reason });
}

/** A request may arrive although its answer is lost; the server refuses it a second time. */
function* hasArrived(userExternalID: string): SagaGenerator<boolean> {
  const reason = ResourceFetchReason.BACKGROUND_REFRESH;
  const record = yield* fetchUserVerification(loadResource(USER_VERIFICATION, reason, { userExternalID }));
  return record?.status === "pending";
}

export function* createUserVerificationSaga(): SagaGenerator<void> {
  const images = (yield* select(selectDraftImages)).map(transformVerificationImageToDTO);
  const userExternalID = yield* select(selectUserExternalID);
  if (images.length === 0 || !userExternalID) {
    yield* call(navigationDispatch, keepOnlyTabRoutes);
    return;
  }
  yield* withResourceLoadingModal(function* (cover) {
    yield* submitVerification(createResource(USER_VERIFICATION, { images, userExternalID }));
    if ((yield* select(selectHasSubmissionFailed)) && !(yield* hasArrived(userExternalID))) {
      cover.replace(ModalRoutes.USER_VERIFICATION_ERROR);
      return;
    }
    cover.leave(goToSubmittedVerification);
    yield* put(clearDraftVerification());
  });
}
