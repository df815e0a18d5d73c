import { _, getI18n, select, VerificationCodeReason, VerificationCodeTargetType } from "src/core";
import { Toast } from "src/generic/toast";
import { getCommonErrorText, validateTargetSaga } from "src/login";
import { getCurrentRoute, MainRoutes, navigate, navigationDispatch, replaceLastScreen } from "src/navigation";
import { selectSessionError } from "src/session";
import type { SagaGenerator } from "typed-redux-saga";
import type { sendOTP } from "../actions";

const TOAST_TIME = 6000;

function* handleOTPError(): SagaGenerator<void> {
  const error = yield* select(selectSessionError);
  Toast.show({
    type: "error",
    text1: _("Oops!"),
    text2: getCommonErrorText(getI18n().i18n, error?.name),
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
