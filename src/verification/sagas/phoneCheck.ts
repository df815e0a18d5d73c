import { _, select, VerificationCodeReason, VerificationCodeTargetType } from "src/core";
import { Toast } from "src/generic/toast";
import { validateTargetSaga } from "src/login";
import { getCurrentRoute, MainRoutes, navigate, navigationDispatch, replaceLastScreen } from "src/navigation";
import { SessionErrorKey, selectSessionError } from "src/session";
import type { SagaGenerator } from "typed-redux-saga";
import type { sendOTP } from "../actions";

const TOAST_TIME = 6000;

function describeError(name: string | undefined): string {
  switch (name) {
    case SessionErrorKey.TIMEOUT:
      return _("The operation timed out. Please try again.");
    case SessionErrorKey.SERVER:
    case SessionErrorKey.SERVER_GATEWAY:
    case SessionErrorKey.UNKNOWN_SERVER:
      return _("We are having some trouble right now.");
    case SessionErrorKey.NETWORK:
      return _("We could not reach our servers.");
    case SessionErrorKey.INPUT:
      return _("Invalid input");
    default:
      return _("An unknown error occurred.");
  }
}

function* handleOTPError(): SagaGenerator<void> {
  const error = yield* select(selectSessionError);
  Toast.show({
    type: "error",
    text1: _("Oops!"),
    text2: describeError(error?.name),
    visibilityTime: TOAST_TIME,
  });
}

/** The code screen goes, as nobody would wait for a code that is typed there later. */
function openDocumentsStep(): void {
  if (getCurrentRoute() === MainRoutes.USER_VERIFICATION_OTP) {
    navigationDispatch(replaceLastScreen(MainRoutes.USER_VERIFICATION_SCAN_DOCUMENTS));
  } else {
    navigate(MainRoutes.USER_VERIFICATION_SCAN_DOCUMENTS);
  }
}

export function* sendOTPSaga({ phoneNumber }: ReturnType<typeof sendOTP>): SagaGenerator<void> {
  const { isValid, isCanceled } = yield* validateTargetSaga(
    phoneNumber,
    VerificationCodeTargetType.PHONE,
    VerificationCodeReason.VERIFY_USER_PROFILE,
  );
  if (isValid) {
    openDocumentsStep();
  } else if (!isCanceled) {
    yield* handleOTPError();
  }
}
