import { select } from "src/core";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { resetActiveOtpOperation } from "../../actions";
import {
  authorizationCodeGrant,
  emailCodeGrant,
  emailPasswordGrant,
  phoneCodeGrant,
  phonePasswordGrant,
  tokenExchangeGrant,
} from "../../client";
import {
  KeycloakAuthMethod,
  OAuthTokenTypeIdentifier,
  SessionActionKey,
  SessionErrorKey,
} from "../../constants";
import { SessionError } from "../../errors";
import { validateCodeLoginOtpOperation } from "../../otpOperations";
import { selectSessionAccessToken, selectSessionActiveOtpOperation } from "../../selectors";
import { createNonRefreshableSessionData, isAuthMethodOtpBased } from "../../tokens";
import type {
  KeycloakConfig,
  LoginRequest,
  SessionData,
  SessionOperationConfig,
  TokenExchangeRequest,
  TokenResponse,
} from "../../types";
import type { RunContext } from "../types";
import { storeSessionData } from "./storeSessionData";

type GrantHandler<Method extends KeycloakAuthMethod = KeycloakAuthMethod> = (
  config: KeycloakConfig,
  request: Extract<LoginRequest, { authMethod: Method }>,
) => SagaGenerator<TokenResponse>;

function* selectLoginCodeToken(): SagaGenerator<string> {
  const operation = yield* select(selectSessionActiveOtpOperation);
  return validateCodeLoginOtpOperation(operation).codeToken;
}

/** The first field that is present decides, even when it is empty. */
function exchangeArguments(
  request: TokenExchangeRequest,
): [subjectToken: string, type: OAuthTokenTypeIdentifier, redirectURI?: string] {
  const { provider, token, idToken, code, redirectURI } = request;
  if (token !== undefined) {
    return [token, OAuthTokenTypeIdentifier.ACCESS_TOKEN];
  }
  if (idToken !== undefined) {
    return [idToken, OAuthTokenTypeIdentifier.ID_TOKEN];
  }
  if (code !== undefined) {
    return [code, OAuthTokenTypeIdentifier.ACCESS_TOKEN, redirectURI];
  }
  throw new SessionError("Invalid token exchange parameters", {
    name: SessionErrorKey.INVALID_TOKEN_EXCHANGE_PARAMETERS,
    extra: { provider, payload: request },
  });
}

const grantHandlers: { [Method in KeycloakAuthMethod]?: GrantHandler<Method> } = {
  *[KeycloakAuthMethod.EMAIL_PASSWORD](config, { email, password }) {
    return yield* call(emailPasswordGrant, config, email, password);
  },
  *[KeycloakAuthMethod.EMAIL_CODE](config, { email, code, password }) {
    const codeToken = yield* selectLoginCodeToken();
    return yield* call(emailCodeGrant, config, email, codeToken, code, password);
  },
  *[KeycloakAuthMethod.PHONE_PASSWORD](config, { phone, password }) {
    return yield* call(phonePasswordGrant, config, phone, password);
  },
  *[KeycloakAuthMethod.PHONE_CODE](config, { phone, code, password }) {
    const codeToken = yield* selectLoginCodeToken();
    return yield* call(phoneCodeGrant, config, phone, codeToken, code, password);
  },
  *[KeycloakAuthMethod.AUTHORIZATION_CODE](config, { authorizationCode, redirectURI, codeVerifier }) {
    return yield* call(authorizationCodeGrant, config, authorizationCode, redirectURI, codeVerifier);
  },
  *[KeycloakAuthMethod.TOKEN_EXCHANGE](config, request) {
    return yield* call(tokenExchangeGrant, config, request.provider, ...exchangeArguments(request));
  },
};

function getGrantHandler(authMethod: KeycloakAuthMethod): GrantHandler {
  const handler = grantHandlers[authMethod];
  if (!handler) {
    throw new SessionError("Unknown auth method", {
      name: SessionErrorKey.UNKNOWN_AUTH_METHOD,
      extra: { authMethod },
    });
  }
  return handler as GrantHandler;
}

export function* loginHandler(
  context: RunContext,
  config: SessionOperationConfig,
  request: LoginRequest,
): SagaGenerator<SessionData> {
  yield* put({ type: SessionActionKey.LOGIN });
  if (yield* select(selectSessionAccessToken)) {
    throw new SessionError("User is already logged in.", { name: SessionErrorKey.ALREADY_LOGGED_IN });
  }
  const grant = getGrantHandler(request.authMethod);
  const answer = yield* grant(config.keycloakConfig, request);
  if (isAuthMethodOtpBased(request.authMethod)) {
    yield* put(resetActiveOtpOperation());
  }
  const data = createNonRefreshableSessionData(config.keycloakConfig, answer);
  yield* storeSessionData(context, config, data);
  return data;
}
