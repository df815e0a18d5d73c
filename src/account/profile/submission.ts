import isEqual from "fast-deep-equal";
import type { Task } from "redux-saga";
import { actionsOfResource } from "src/api";
import {
  _,
  CloseLoginActions,
  contained,
  getI18n,
  Resource,
  select,
  VerificationCodeTargetType as TargetType,
  VerificationCodeReason,
} from "src/core";
import { Toast } from "src/generic/toast";
import { getGenericSessionErrorMessages, validateTargetSaga } from "src/login";
import {
  getCurrentRoute,
  hasRouteInStack,
  MainRoutes,
  navigate,
  navigationDispatch,
  removeRouteFromStack,
} from "src/navigation";
import { announcer } from "src/platform/announcer";
import { SessionActionKey, SessionErrorKey } from "src/session/constants";
import { editUserProfile } from "src/session/sagas";
import { selectSessionError } from "src/session/selectors";
import { actionChannel, call, cancel, fork, join, put, type SagaGenerator, take } from "typed-redux-saga";
import { finishSubmission, type SubmittedProfile, type submitProfile } from "./actions";
import { EditProfileActions } from "./constants";
import { untilSessionEnds } from "./untilSessionEnds";

type Submission = ReturnType<typeof submitProfile>;

interface Progress {
  isProving: boolean;
  refusedFields: string[];
  /** The first one; each later step wipes the session's error before a form has seen it. */
  error: Error | null;
}

const shownAtFields: readonly string[] = [SessionErrorKey.VALIDATION_ERROR, SessionErrorKey.ALREADY_IN_USE];

const formRoutes = {
  userInitiated: MainRoutes.EDIT_PROFILE,
  reviewDetailsBeforeSell: MainRoutes.SELL_REVIEW_SELLER_DETAILS,
  userVerification: MainRoutes.USER_VERIFICATION_PROFILE_DETAILS,
  register: MainRoutes.COMPLETE_REGISTER,
} as const;
const getFormRoute = ({ reason }: Submission) => formRoutes[reason];

/** Empty fields are left out, but for the description: that can be emptied on purpose. */
function getAttributes({ name, description, gender, birthday, whatsappNumber }: SubmittedProfile) {
  return {
    ...(name && { name }),
    ...(description !== undefined && { description }),
    ...(gender && { gender }),
    ...(birthday && { birthday }),
    ...(whatsappNumber && { whatsappNumber }),
  };
}

function* noteRefusal(progress: Progress, fields: readonly string[]): SagaGenerator<void> {
  progress.refusedFields.push(...fields);
  progress.error ??= yield* select(selectSessionError);
}

const validateBasedOnTargetType = (target: string, targetType: TargetType) =>
  validateTargetSaga(target, targetType, VerificationCodeReason.EDIT_PROFILE);

const provenFields = [
  ["phoneNumber", TargetType.PHONE],
  ["email", TargetType.EMAIL],
] as const;

/** Answers whether to go on: yes after a step back from the code screen, no when the form has gone with it. */
function* proveOwnership(submission: Submission, progress: Progress): SagaGenerator<boolean> {
  for (const [field, targetType] of provenFields) {
    const target = submission[field];
    if (!target) {
      continue;
    }
    progress.isProving = true;
    const { isValid, isCanceled } = yield* validateBasedOnTargetType(target, targetType);
    progress.isProving = false;
    if (isCanceled && !hasRouteInStack(getFormRoute(submission))) {
      return false;
    }
    if (!isValid && !isCanceled) {
      yield* noteRefusal(progress, [field]);
    }
  }
  return true;
}

function* saveAttributes(submission: Submission, progress: Progress): SagaGenerator<void> {
  const attributes = getAttributes(submission);
  const fields = Object.keys(attributes);
  if (fields.length > 0 && (yield* editUserProfile(attributes)) === null) {
    yield* noteRefusal(progress, fields);
  }
}

/** The name step of the sign-up marks no field. */
function* showRefusal(submission: Submission, error: Error | null): SagaGenerator<void> {
  const { i18n } = getI18n();
  if (error && submission.reason !== "register" && shownAtFields.includes(error.name)) {
    if (hasRouteInStack(getFormRoute(submission))) {
      yield* put({ type: SessionActionKey.SET_ERROR, error });
    } else {
      Toast.show({ type: "error", text2: i18n._("Your changes could not be saved") });
    }
    return;
  }
  const text = getGenericSessionErrorMessages(i18n)[error?.name ?? ""];
  Toast.show({ type: "error", text2: text ?? i18n._("An unknown error occurred.") });
}

/** Leaves the code screen; whoever has gone elsewhere meanwhile stays there. */
function* returnToForm(submission: Submission): SagaGenerator<void> {
  const route = getFormRoute(submission);
  if (getCurrentRoute() === MainRoutes.CODE_VERIFICATION && hasRouteInStack(route)) {
    yield* call(() => navigate(route));
  } else if (hasRouteInStack(MainRoutes.CODE_VERIFICATION)) {
    yield* call(navigationDispatch, removeRouteFromStack(MainRoutes.CODE_VERIFICATION));
  }
}

function* goOn(submission: Submission, isSaved: boolean): SagaGenerator<void> {
  switch (submission.reason) {
    case "register":
      if (isSaved) {
        yield* put({ type: CloseLoginActions.COMPUTE_NEXT_SCREEN });
      }
      break;
    case "userVerification":
      // Who went back meanwhile has discarded photos, and the request would lack them.
      if (hasRouteInStack(MainRoutes.USER_VERIFICATION_PROFILE_DETAILS)) {
        yield* put({ type: actionsOfResource(Resource.USER_VERIFICATION).CREATE });
      }
      break;
    case "reviewDetailsBeforeSell":
      if (submission.phoneNumber) {
        yield* returnToForm(submission);
      }
      break;
    default:
      yield* returnToForm(submission);
      if (isSaved) {
        // On screen only the button comes to rest, which a screen reader does not tell.
        announcer.announce(_("Your changes are saved"));
      }
  }
}

function* submitProfileSaga(submission: Submission, progress: Progress): SagaGenerator<void> {
  if (yield* proveOwnership(submission, progress)) {
    yield* saveAttributes(submission, progress);
    const isSaved = progress.refusedFields.length === 0;
    if (!isSaved) {
      yield* showRefusal(submission, progress.error);
    }
    yield* goOn(submission, isSaved);
  }
  yield* put(finishSubmission(progress.refusedFields));
}

const submit = contained(untilSessionEnds(submitProfileSaga));

interface Running {
  submission: Submission;
  task: Task;
  progress: Progress;
}

const waitsForCode = ({ isProving }: Progress) => isProving && hasRouteInStack(MainRoutes.CODE_VERIFICATION);

/** A second press sends nothing anew. */
const isSent = ({ submission, progress }: Running, next: Submission) =>
  isEqual(submission, next) && !waitsForCode(progress);

/** Whoever still has to prove a number may never do so. Everything else ends by itself. */
function* endOrAwait({ task, progress }: Running): SagaGenerator<void> {
  if (progress.isProving) {
    yield* cancel(task);
    yield* call(navigationDispatch, removeRouteFromStack(MainRoutes.CODE_VERIFICATION));
  } else {
    yield* join(task);
  }
}

/** One submission after the other. A new one takes the place of one that waits for a code. */
export function* profileSubmissionsSaga(): SagaGenerator<void> {
  const submissions = yield* actionChannel<Submission>(EditProfileActions.SUBMIT_PROFILE);
  let last: Running | undefined;
  while (true) {
    const submission = yield* take(submissions);
    if (last?.task.isRunning()) {
      if (isSent(last, submission)) {
        continue;
      }
      yield* endOrAwait(last);
    }
    const progress: Progress = { isProving: false, refusedFields: [], error: null };
    last = { submission, task: yield* fork(submit, submission, progress), progress };
  }
}
