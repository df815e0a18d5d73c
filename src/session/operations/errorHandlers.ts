import { select } from "src/core";
import { join, put, type SagaGenerator, spawn } from "typed-redux-saga";
import * as actions from "../actions";
import { managedRefreshErrors, SessionActionKey, SessionErrorKey, SessionStatus } from "../constants";
import { selectSessionAccessToken, selectSessionRefreshToken } from "../selectors";
import type { ErrorHandler, ErrorHandlers } from "./types";

export const doNothing: ErrorHandler = function* () {};

export const resetSession: ErrorHandler = function* () {
  yield* put(actions.resetSession());
};

export const revertToLoggedInStatus: ErrorHandler = function* () {
  yield* put({ type: SessionActionKey.UPDATE_STATUS, status: SessionStatus.LOGGED_IN });
};

/** The status of the start may belong to another operation or to a session that are long over, so the tokens decide. */
export const revertToFallbackStatus: ErrorHandler = function* (_context, _error, statusAtStart) {
  if (!statusAtStart) {
    return;
  }
  const accessToken = yield* select(selectSessionAccessToken);
  const status = accessToken ? SessionStatus.LOGGED_IN : SessionStatus.READY_TO_LOGIN;
  yield* put({ type: SessionActionKey.UPDATE_STATUS, status });
};

export const resetActiveOtpOperation: ErrorHandler = function* (...args) {
  yield* put(actions.resetActiveOtpOperation());
  yield* revertToFallbackStatus(...args);
};

/** Detached: whoever finds the end may stop with the session, and half an end would leave the person's records. */
export function* endSession(refreshToken: string | null): SagaGenerator<void> {
  const end = yield* spawn(function* () {
    yield* put(actions.resetSession());
    yield* put(actions.endSession(refreshToken));
  });
  yield* join(end);
}

export const handleRefreshError: ErrorHandler = function* (context, error, statusAtStart, config) {
  const isManaged = managedRefreshErrors.includes(error.name);
  const callback = config.callbacks?.onSessionRefreshError;
  if (callback) {
    try {
      yield* context.runExternalCallback({ callback }, error, isManaged);
    } catch (failure) {
      yield* put(actions.resetSession());
      throw failure;
    }
  }
  if (isManaged) {
    yield* endSession(config.storedRefreshToken ?? (yield* select(selectSessionRefreshToken)));
  } else {
    yield* revertToFallbackStatus(context, error, statusAtStart, config);
  }
};

export const defaultErrorHandlers: ErrorHandlers = {
  [SessionErrorKey.INVALID_OTP_LOGIN_OPERATION]: resetActiveOtpOperation,
  [SessionErrorKey.INVALID_EDIT_PHONE_OTP_OPERATION]: resetActiveOtpOperation,
  [SessionErrorKey.INVALID_EDIT_EMAIL_OTP_OPERATION]: resetActiveOtpOperation,
  [SessionErrorKey.INVALID_OTP_TOKEN]: resetActiveOtpOperation,
  [SessionErrorKey.OTP_CODE_EXPIRED]: resetActiveOtpOperation,
  [SessionErrorKey.REFRESH_AFTER_UPDATE_ERROR]: handleRefreshError,
  [SessionErrorKey.ALREADY_LOGGED_IN]: revertToLoggedInStatus,
};
