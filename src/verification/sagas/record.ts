import {
  API,
  createKordaCreationResourceSaga,
  createKordaFetchResourceSaga,
  createResource,
  type FetchResourceAction,
  type ResourceCreation,
  ResourceFetchReason,
  type ResourceParams,
  selectAPI,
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

function* findSubmitted({
  userExternalID,
}: ResourceCreation<typeof USER_VERIFICATION>): SagaGenerator<UserVerification | null> {
  const api = yield* selectAPI(API.KORDA);
  const record = yield* call([api, api.userVerification], { userExternalID });
  return record?.status === "pending" ? record : null;
}

const submitVerification = createKordaCreationResourceSaga(
  USER_VERIFICATION,
  UserVerificationActions,
  findSubmitted,
);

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

export function* createUserVerificationSaga(): SagaGenerator<void> {
  const images = (yield* select(selectDraftImages)).map(transformVerificationImageToDTO);
  const userExternalID = yield* select(selectUserExternalID);
  if (images.length === 0 || !userExternalID) {
    yield* call(navigationDispatch, keepOnlyTabRoutes);
    return;
  }
  yield* withResourceLoadingModal(function* (cover) {
    const { status } = yield* submitVerification(
      createResource(USER_VERIFICATION, { images, userExternalID }),
    );
    if (status !== "done") {
      cover.replace(ModalRoutes.USER_VERIFICATION_ERROR);
      return;
    }
    cover.leave(goToSubmittedVerification);
    yield* put(clearDraftVerification());
  });
}
