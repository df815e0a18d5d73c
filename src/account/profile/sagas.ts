import { actionsOfResource } from "src/api";
import {
  getI18n,
  Resource,
  select,
  VerificationCodeTargetType as TargetType,
  VerificationCodeReason,
  watchLeading,
} from "src/core";
import { Toast } from "src/generic/toast";
import { getGenericSessionErrorMessages, validateTargetSaga } from "src/login";
import { CloseLoginActions } from "src/login/constants";
import { hasRouteInStack, MainRoutes, navigate } from "src/navigation";
import { editUserProfile } from "src/session/sagas";
import { selectSessionError } from "src/session/selectors";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import type { SubmittedProfile, submitProfile } from "./actions";
import { EditProfileActions } from "./constants";

type Submission = ReturnType<typeof submitProfile>;

/** Only an emptied description says something. */
function getAttributes({ name, description, gender, birthday, whatsappNumber }: SubmittedProfile) {
  return {
    ...(name && { name }),
    ...(description !== undefined && { description }),
    ...(gender && { gender }),
    ...(birthday && { birthday }),
    ...(whatsappNumber && { whatsappNumber }),
  };
}

function* proveOwnership(target: string | undefined, targetType: TargetType): SagaGenerator<void> {
  if (target) {
    yield* validateTargetSaga(target, targetType, VerificationCodeReason.EDIT_PROFILE);
  }
}

/** Answers whether the identity server holds what was submitted. */
function* saveAttributes(submission: Submission): SagaGenerator<boolean> {
  const attributes = getAttributes(submission);
  return Object.keys(attributes).length === 0 || (yield* editUserProfile(attributes)) !== null;
}

function* showFailure(): SagaGenerator<void> {
  const { i18n } = getI18n();
  const error = yield* select(selectSessionError);
  const text = getGenericSessionErrorMessages(i18n)[error?.name ?? ""];
  Toast.show({ type: "error", text2: text ?? i18n._("An unknown error occurred.") });
}

/** Leaves the code screen; whoever has gone elsewhere meanwhile stays there. */
function* returnTo(
  route: typeof MainRoutes.EDIT_PROFILE | typeof MainRoutes.SELL_REVIEW_SELLER_DETAILS,
): SagaGenerator<void> {
  if (hasRouteInStack(route)) {
    yield* call(navigate, route);
  }
}

function* goOn({ reason, phoneNumber }: Submission, isSaved: boolean): SagaGenerator<void> {
  switch (reason) {
    case "register":
      if (isSaved) {
        yield* put({ type: CloseLoginActions.COMPUTE_NEXT_SCREEN });
      } else {
        yield* showFailure();
      }
      break;
    case "userVerification":
      yield* put({ type: actionsOfResource(Resource.USER_VERIFICATION).CREATE });
      break;
    case "reviewDetailsBeforeSell":
      if (phoneNumber) {
        yield* returnTo(MainRoutes.SELL_REVIEW_SELLER_DETAILS);
      }
      break;
    default:
      yield* returnTo(MainRoutes.EDIT_PROFILE);
  }
}

function* submitProfileSaga(submission: Submission): SagaGenerator<void> {
  yield* proveOwnership(submission.phoneNumber, TargetType.PHONE);
  yield* proveOwnership(submission.email, TargetType.EMAIL);
  const isSaved = yield* saveAttributes(submission);
  yield* goOn(submission, isSaved);
  yield* put({ type: EditProfileActions.VERIFY_DONE });
}

/** One submission at a time; others are dropped meanwhile. */
export function* editProfileSaga(): SagaGenerator<void> {
  yield* watchLeading(EditProfileActions.SUBMIT_PROFILE, submitProfileSaga);
}
