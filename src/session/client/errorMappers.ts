import { SessionErrorKey } from "../constants";
import { SessionError } from "../errors";
import { KeycloakAPIErrorCode as Code, type KeycloakAPIErrorCode } from "./protocol";

interface MappedError {
  error: SessionError;
  errorName: SessionErrorKey;
  errorDescription: string;
}

/** Answers the same error when it does not apply. */
type ErrorMapper = (failure: MappedError) => SessionError;
type ErrorMappers = Partial<Record<KeycloakAPIErrorCode, ErrorMapper>>;

interface ErrorBody {
  error?: KeycloakAPIErrorCode;
  error_description?: string;
  invalidAttributes?: Record<string, string>;
}

const bodyOf = (error: SessionError) => error.extra.httpResponseBody as ErrorBody | null | undefined;

export function mapKeycloakError(error: unknown, mappers: ErrorMappers): unknown {
  if (!(error instanceof SessionError)) {
    return error;
  }
  const body = bodyOf(error);
  const mapper = body?.error && mappers[body.error];
  return mapper
    ? mapper({ error, errorName: error.name, errorDescription: body.error_description ?? "" })
    : error;
}

export const getSimpleErrorMapper =
  ({
    oldErrorName,
    newErrorName,
  }: {
    oldErrorName: SessionErrorKey;
    newErrorName: SessionErrorKey;
  }): ErrorMapper =>
  ({ error, errorName, errorDescription }) =>
    errorName === oldErrorName
      ? new SessionError(errorDescription, { name: newErrorName, cause: error })
      : error;

export const getInvalidFieldErrorMapper =
  ({
    oldErrorName = SessionErrorKey.INPUT,
    newErrorName,
    field,
  }: {
    oldErrorName?: SessionErrorKey;
    newErrorName: SessionErrorKey;
    field: string;
  }): ErrorMapper =>
  ({ error, errorName, errorDescription }) =>
    errorName === oldErrorName
      ? new SessionError(errorDescription, {
          name: newErrorName,
          cause: error,
          extra: { invalidFields: { [field]: errorDescription } },
        })
      : error;

export const getInvalidFieldsErrorMapper =
  (newErrorName: SessionErrorKey): ErrorMapper =>
  ({ error, errorName }) =>
    errorName === SessionErrorKey.INPUT
      ? new SessionError("Attributes validation error.", {
          name: newErrorName,
          cause: error,
          extra: { invalidFields: bodyOf(error)?.invalidAttributes ?? {} },
        })
      : error;

const invalid = (field: string) =>
  getInvalidFieldErrorMapper({ newErrorName: SessionErrorKey.VALIDATION_ERROR, field });
const inUse = (field: string) =>
  getInvalidFieldErrorMapper({ newErrorName: SessionErrorKey.ALREADY_IN_USE, field });
const badCodeToken = getSimpleErrorMapper({
  oldErrorName: SessionErrorKey.INPUT,
  newErrorName: SessionErrorKey.INVALID_OTP_TOKEN,
});

const channelErrors: ErrorMappers = {
  [Code.MEDIUM_REQUIRED]: invalid("channel"),
  [Code.MEDIUM_INVALID]: invalid("channel"),
};

const codeTokenErrors: ErrorMappers = {
  [Code.CODE_TOKEN_MISSING]: badCodeToken,
  [Code.CODE_TOKEN_INVALID]: badCodeToken,
  [Code.CODE_EXPIRED]: getSimpleErrorMapper({
    oldErrorName: SessionErrorKey.GONE,
    newErrorName: SessionErrorKey.OTP_CODE_EXPIRED,
  }),
};

export const passwordErrors: ErrorMappers = {
  [Code.OLD_PASSWORD_REQUIRED]: invalid("oldPassword"),
  [Code.PASSWORD_REQUIRED]: invalid("newPassword"),
  [Code.PASSWORD_INVALID]: invalid("newPassword"),
  [Code.OLD_PASSWORD_INVALID]: getSimpleErrorMapper({
    oldErrorName: SessionErrorKey.AUTH_REQUIRED,
    newErrorName: SessionErrorKey.INVALID_OLD_PASSWORD,
  }),
};

export const phoneErrors: ErrorMappers = {
  ...channelErrors,
  [Code.PHONE_NUMBER_REQUIRED]: invalid("phoneNumber"),
  [Code.PHONE_NUMBER_INVALID]: invalid("phoneNumber"),
  [Code.PHONE_NUMBER_ALREADY_IN_USE]: inUse("phoneNumber"),
};

export const emailErrors: ErrorMappers = {
  [Code.EMAIL_REQUIRED]: invalid("email"),
  [Code.EMAIL_INVALID]: invalid("email"),
  [Code.EMAIL_ALREADY_IN_USE]: inUse("email"),
};

export const unverifiedEmailErrors: ErrorMappers = {
  ...emailErrors,
  [Code.EMAIL_ALREADY_SET]: inUse("email"),
};

export const attributeErrors: ErrorMappers = {
  [Code.ATTRIBUTES_INVALID]: getInvalidFieldsErrorMapper(SessionErrorKey.VALIDATION_ERROR),
};

export const resendErrors: ErrorMappers = { ...codeTokenErrors, ...channelErrors };

/** For the check of a code that the person typed. */
export const codeErrors: ErrorMappers = {
  ...codeTokenErrors,
  [Code.CODE_REQUIRED]: invalid("code"),
  [Code.CODE_INVALID]: invalid("code"),
};

/** A provider's token that the identity server does not accept. */
export const exchangeErrors: ErrorMappers = {
  [Code.ACCESS_TOKEN_INVALID]: getSimpleErrorMapper({
    oldErrorName: SessionErrorKey.INPUT,
    newErrorName: SessionErrorKey.INVALID_GRANT,
  }),
};

export const verificationErrors: ErrorMappers = {
  ...codeErrors,
  [Code.PHONE_NUMBER_ALREADY_IN_USE]: inUse("phoneNumber"),
  [Code.EMAIL_ALREADY_IN_USE]: inUse("email"),
};

/** Waits for a request and throws what its failure stands for. */
export async function mappingErrors<Result>(
  mappers: ErrorMappers,
  request: Promise<Result>,
): Promise<Result> {
  try {
    return await request;
  } catch (error) {
    throw mapKeycloakError(error, mappers);
  }
}
