import { eventChannel } from "redux-saga";
import { startOTPTimer, stopOTPTimer, VerificationCodeReason, VerificationCodeTargetType } from "src/core";
import { withResourceLoadingModal } from "src/modals";
import {
  followTopScreen,
  goToCodeVerificationAction,
  hasRouteInStack,
  MainRoutes,
  navigate,
  navigationDispatch,
  navigationRef,
} from "src/navigation";
import { SessionActionKey, SessionErrorKey } from "src/session/constants";
import { EventName, EventParamName } from "src/tracking";
import { call, put, race, type SagaGenerator, spawn, take } from "typed-redux-saga";
import { trackAuthEvent } from "../analytics";
import { isLoginReason, VerificationCodeActions } from "../constants";
import type { CodeVerifiedAction, TargetValidation } from "../types";

interface CodeRequest {
  target: string;
  targetType: VerificationCodeTargetType;
  reason: VerificationCodeReason;
}

type AnyAction = { type: string; error?: Error | null; target?: unknown; reason?: unknown };

/** A demanded challenge is no end: once it is met, the code is asked for again. */
const isFailure = ({ type, error }: AnyAction) =>
  type === SessionActionKey.SET_ERROR && error?.name !== SessionErrorKey.WWW_AUTH_REQUIRED;

type SendOutcome = "sent" | "waived" | "failed";

function* requestCode({ target, targetType, reason }: CodeRequest): SagaGenerator<SendOutcome> {
  yield* put({ type: VerificationCodeActions.SEND_CODE, target, targetType, reason });
  const { operation, waiver } = yield* race({
    operation: take<{ type: string; data: unknown }>(SessionActionKey.SET_ACTIVE_OTP_OPERATION),
    waiver: take(VerificationCodeActions.SKIP_VERIFICATION),
    error: take(isFailure),
    failure: take(
      (action: AnyAction) =>
        action.type === VerificationCodeActions.SEND_FAILED &&
        action.target === target &&
        action.reason === reason,
    ),
  });
  if (waiver) {
    return "waived";
  }
  return operation?.data ? "sent" : "failed";
}

/** A screen that gave way to another code's names its own target. */
const isCancelOf = ({ target, reason }: CodeRequest) =>
  function matches(action: AnyAction): boolean {
    const isOther = action.target !== undefined && (action.target !== target || action.reason !== reason);
    return action.type === VerificationCodeActions.CANCEL && !isOther;
  };

/** A code screen that is left before it has loaded cannot say so itself. */
function* codeScreenGoes(screen: string): SagaGenerator<void> {
  const changes = eventChannel<true>((emit) => navigationRef.addListener("state", () => emit(true)));
  try {
    do {
      yield* take(changes);
    } while (hasRouteInStack(screen));
  } finally {
    changes.close();
  }
}

function* awaitCode(request: CodeRequest): SagaGenerator<TargetValidation> {
  const { targetType, reason } = request;
  const { verified } = yield* race({
    verified: take<CodeVerifiedAction>(
      (action: AnyAction & { targetType?: unknown }) =>
        action.type === VerificationCodeActions.CODE_VERIFIED &&
        action.reason === reason &&
        action.targetType === targetType,
    ),
    cancel: take(isCancelOf(request)),
    ...(reason === VerificationCodeReason.EDIT_PROFILE && {
      left: call(codeScreenGoes, MainRoutes.CODE_VERIFICATION),
    }),
    ...(reason === VerificationCodeReason.VERIFY_USER_PROFILE && {
      left: call(codeScreenGoes, MainRoutes.USER_VERIFICATION_OTP),
    }),
  });
  if (!verified) {
    return { isCanceled: true };
  }
  if (targetType === VerificationCodeTargetType.PHONE) {
    yield* call(stopOTPTimer);
  }
  return { isValid: true, sessionData: verified.sessionData };
}

/** Proves that the person controls a phone number or an e-mail address. */
export function* validateTargetSaga(
  target: string,
  targetType: VerificationCodeTargetType,
  reason: VerificationCodeReason,
  password?: string,
): SagaGenerator<TargetValidation> {
  if (!target) {
    return { isValid: false };
  }
  const request = { target, targetType, reason };
  const isOfVerification = reason === VerificationCodeReason.VERIFY_USER_PROFILE;
  const isPasswordStillAsked = followTopScreen();
  const outcome = yield* isOfVerification
    ? withResourceLoadingModal(() => requestCode(request))
    : requestCode(request);
  if (outcome !== "sent") {
    return { isValid: outcome === "waived" };
  }
  if (isLoginReason(reason) && !isPasswordStillAsked()) {
    return { isCanceled: true };
  }
  yield* spawn(trackAuthEvent, EventName.OTP_TYPE, {
    page_type: "login",
    name: EventParamName.RECEIVED_OTP,
    value: targetType,
  });
  if (targetType === VerificationCodeTargetType.PHONE) {
    yield* call(startOTPTimer);
  }
  if (isOfVerification) {
    yield* call(navigate, MainRoutes.USER_VERIFICATION_OTP, { phoneNumber: target });
  } else {
    yield* call(navigationDispatch, goToCodeVerificationAction({ ...request, password }));
  }
  return yield* awaitCode(request);
}
