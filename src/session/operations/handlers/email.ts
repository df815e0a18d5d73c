import { holds } from "src/api/command";
import { select } from "src/core";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { resetActiveOtpOperation } from "../../actions";
import {
  completeChangeEmailChallenge,
  resendChangeEmailChallengeCode,
  startChangeEmailChallenge,
} from "../../client";
import { OtpOperationKey, SessionActionKey, SessionErrorKey, SessionStatus } from "../../constants";
import { validateEditEmailOtpOperation } from "../../otpOperations";
import { selectSessionActiveOtpOperation } from "../../selectors";
import type { EmailCode, SessionData, SessionOperationConfig } from "../../types";
import type { RunContext } from "../types";
import { type Authorized, getRefreshedSession } from "./account";
import { changeAccount, isInProfile } from "./changeAccount";
import { announce, resendOrStartOver } from "./codes";

type EmailRequest = { email: string } & Authorized;

const loggedIn = { type: SessionActionKey.UPDATE_STATUS, status: SessionStatus.LOGGED_IN };

export function* sendEditEmailCodeHandler(
  _context: RunContext,
  { keycloakConfig }: SessionOperationConfig,
  { email, accessToken }: EmailRequest,
): SagaGenerator<string> {
  yield* announce(SessionStatus.SENDING_OTP, SessionActionKey.SEND_OTP);
  const { token: codeToken } = yield* call(startChangeEmailChallenge, keycloakConfig, { email, accessToken });
  yield* put({
    type: SessionActionKey.SET_ACTIVE_OTP_OPERATION,
    data: { key: OtpOperationKey.EDIT_EMAIL, email, codeToken },
  });
  yield* put(loggedIn);
  return codeToken;
}

export function* resendEditEmailCodeHandler(
  context: RunContext,
  config: SessionOperationConfig,
  request: EmailRequest,
): SagaGenerator<string> {
  yield* put({ type: SessionActionKey.RESEND_OTP });
  return yield* resendOrStartOver(
    SessionErrorKey.INVALID_EDIT_EMAIL_OTP_OPERATION,
    function* () {
      const operation = yield* select(selectSessionActiveOtpOperation);
      const { codeToken } = validateEditEmailOtpOperation(operation, request.email);
      yield* call(resendChangeEmailChallengeCode, config.keycloakConfig, {
        codeToken,
        accessToken: request.accessToken,
      });
      yield* put(loggedIn);
      return codeToken;
    },
    () => sendEditEmailCodeHandler(context, config, request),
  );
}

export function* editEmailHandler(
  context: RunContext,
  config: SessionOperationConfig,
  { email, code, accessToken }: EmailCode & Authorized,
): SagaGenerator<SessionData> {
  yield* put({ type: SessionActionKey.UPDATE_USER_DATA });
  const operation = yield* select(selectSessionActiveOtpOperation);
  const { codeToken } = validateEditEmailOtpOperation(operation, email);
  const change = {
    send: completeChangeEmailChallenge,
    isMade: isInProfile((profile) => holds(profile, { email })),
  };
  yield* changeAccount(context, config, change, { codeToken, code, accessToken });
  yield* put(resetActiveOtpOperation());
  return yield* getRefreshedSession(context, config, { email: email.toLowerCase() });
}
