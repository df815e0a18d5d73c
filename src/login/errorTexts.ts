import { AppErrorName, type getI18n } from "src/core";
import { SessionErrorKey } from "src/session/constants";

type Translator = ReturnType<typeof getI18n>["i18n"];
type Texts = Readonly<Record<string, string | undefined>>;

/** What people read for a failure of the identity server, by the error's name. */
export function getGenericSessionErrorMessages({ _ }: Translator): Texts {
  const serverTrouble = _("We are having some trouble right now.");
  const undecodable = _("There was a problem decoding the token.");
  return {
    [SessionErrorKey.ACCESS_DENIED]: _("Access denied."),
    [SessionErrorKey.AUTH_REQUIRED]: _("Access denied."),
    [SessionErrorKey.TOKEN_TOO_LARGE]: _(
      "This account has too many roles to be used here. Please contact our support.",
    ),
    [SessionErrorKey.ACCOUNT_INCOMPLETE]: _(
      "This account isn't fully set up yet. Please contact our support.",
    ),
    [SessionErrorKey.ALREADY_LOGGED_IN]: _("You are already logged in."),
    [SessionErrorKey.SERVER]: serverTrouble,
    [SessionErrorKey.SERVER_GATEWAY]: serverTrouble,
    [SessionErrorKey.UNKNOWN_SERVER]: serverTrouble,
    [SessionErrorKey.TIMEOUT]: _("The operation timed out. Please try again."),
    [SessionErrorKey.NETWORK]: _("We could not reach our servers."),
    [SessionErrorKey.NOT_FOUND]: serverTrouble,
    [SessionErrorKey.TOO_MANY_REQUESTS]: _("Too many requests. Try again later."),
    [SessionErrorKey.MALFORMED_JWT]: undecodable,
    [SessionErrorKey.DECODE]: undecodable,
    [SessionErrorKey.MALFORMED_RESPONSE]: _("We couldn't read the response. Try again later."),
    [SessionErrorKey.IMPROPERLY_CONFIGURED]: serverTrouble,
    [SessionErrorKey.REFRESH_TOKEN_MISSING]: _("Refresh token is missing. Please login again."),
    [SessionErrorKey.INPUT]: _("Invalid input"),
    [SessionErrorKey.USER_DISABLED]: _("The account for this user has been deactivated."),
  };
}

/** Why a one-time code could not be sent. */
export function getSendErrorText(i18n: Translator, { name }: Error): string {
  return name === AppErrorName.CAPTCHA_FAILED
    ? i18n._("Captcha failed")
    : (getGenericSessionErrorMessages(i18n)[name] ?? i18n._("An unknown error occurred."));
}

const commonFailures: readonly string[] = [
  SessionErrorKey.TIMEOUT,
  SessionErrorKey.SERVER,
  SessionErrorKey.SERVER_GATEWAY,
  SessionErrorKey.UNKNOWN_SERVER,
  SessionErrorKey.NETWORK,
  SessionErrorKey.INPUT,
];

/** Names only trouble with the line, the server or the input; anything else is an unknown error. */
export function getCommonErrorText(i18n: Translator, name = ""): string {
  const text = commonFailures.includes(name) ? getGenericSessionErrorMessages(i18n)[name] : undefined;
  return text ?? i18n._("An unknown error occurred.");
}

const wrongCode: readonly string[] = [SessionErrorKey.VALIDATION_ERROR, SessionErrorKey.INVALID_GRANT];
const expiredCode: readonly string[] = [
  SessionErrorKey.OTP_CODE_EXPIRED,
  SessionErrorKey.INVALID_OTP_TOKEN,
  SessionErrorKey.INVALID_OTP_LOGIN_OPERATION,
  SessionErrorKey.INVALID_EDIT_PHONE_OTP_OPERATION,
  SessionErrorKey.GONE,
];

/** The caption under a one-time-code input. */
export function getCodeErrorText(i18n: Translator, { name }: Error): string {
  if (wrongCode.includes(name)) {
    return i18n._("The code isn't valid. Try again or request new one.");
  }
  if (expiredCode.includes(name)) {
    return i18n._("The code has expired. Please request a new one.");
  }
  return getGenericSessionErrorMessages(i18n)[name] ?? i18n._("An unknown error occurred.");
}
