import { AppErrorName, getI18n, select } from "src/core";
import { SessionErrorKey } from "src/session/constants";
import { selectSessionError } from "src/session/selectors";
import { EventName } from "src/tracking";
import type { SagaGenerator } from "typed-redux-saga";
import { trackAuthEvent } from "./analytics";
import { showFailureToast } from "./failureToast";

type Translator = ReturnType<typeof getI18n>["i18n"];

function getReason({ _ }: Translator, name: string): string {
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
    case AppErrorName.CAPTCHA_FAILED:
      return _("Captcha failed");
    default:
      return _("An unknown error occurred.");
  }
}

export function* trackPasswordChange(outcome: { value: string; reason?: string }): SagaGenerator<void> {
  yield* trackAuthEvent(EventName.PASSWORD_CHANGE, {
    page_type: "settings",
    name: "pass_change",
    ...outcome,
  });
}

/** A wrong old password is shown by the form alone, any other failure also by a toast. */
export function* handleChangePasswordError(): SagaGenerator<void> {
  const error = yield* select(selectSessionError);
  if (!error?.name || error.name === SessionErrorKey.INVALID_OLD_PASSWORD) {
    yield* trackPasswordChange({ value: "failure", reason: "INVALID_OLD_PASSWORD" });
    return;
  }
  const reason = getReason(getI18n().i18n, error.name);
  yield* trackPasswordChange({ value: "failure", reason });
  showFailureToast(reason);
}
