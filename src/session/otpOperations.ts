import { OtpOperationKey, SessionErrorKey } from "./constants";
import { SessionError } from "./errors";
import type { OtpOperation } from "./types";

type StartedOperation = OtpOperation & { codeToken: string };

interface Expectation {
  key: OtpOperationKey;
  errorName: SessionErrorKey;
  operationName: string;
}

function validateOperation(
  operation: OtpOperation | null,
  { key, errorName: name, operationName }: Expectation,
): StartedOperation {
  if (operation?.key !== key) {
    throw new SessionError(
      `Invalid operation. Start ${operationName} operation before retrying this action.`,
      { name },
    );
  }
  if (!operation.codeToken) {
    throw new SessionError("Operation lacks a code token", { name });
  }
  return operation as StartedOperation;
}

export function validateCodeLoginOtpOperation(operation: OtpOperation | null): StartedOperation {
  return validateOperation(operation, {
    key: OtpOperationKey.CODE_LOGIN,
    errorName: SessionErrorKey.INVALID_OTP_LOGIN_OPERATION,
    operationName: "a code login",
  });
}

export function validatePhoneOtpOperation(
  operation: OtpOperation | null,
  phone: string,
  key: OtpOperationKey,
): StartedOperation {
  const errorName = SessionErrorKey.INVALID_EDIT_PHONE_OTP_OPERATION;
  const valid = validateOperation(operation, { key, errorName, operationName: "an edit phone" });
  if (valid.phone !== phone) {
    throw new SessionError("Operation lacks a matching phone number", { name: errorName });
  }
  return valid;
}

export function validateEditEmailOtpOperation(
  operation: OtpOperation | null,
  email: string,
): StartedOperation {
  const errorName = SessionErrorKey.INVALID_EDIT_EMAIL_OTP_OPERATION;
  const valid = validateOperation(operation, {
    key: OtpOperationKey.EDIT_EMAIL,
    errorName,
    operationName: "an edit email",
  });
  if (valid.email !== email) {
    throw new SessionError("Operation lacks a matching email address", { name: errorName });
  }
  return valid;
}
