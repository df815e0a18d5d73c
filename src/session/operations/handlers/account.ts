import { select } from "src/core";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import {
  addUnverifiedEmail,
  changePassword,
  deactivateUser,
  getFirebaseToken,
  getSessionCompleteUserProfile,
  linkIdentityProvider,
  unlinkIdentityProvider,
  updateUserProfile,
} from "../../client";
import {
  type KeycloakIdentityProvider,
  managedRefreshErrors,
  SessionActionKey,
  SessionErrorKey,
  SessionStatus,
} from "../../constants";
import { SessionError } from "../../errors";
import { selectSessionData } from "../../selectors";
import type {
  CompleteUserProfile,
  KeycloakConfig,
  PasswordChange,
  SessionData,
  SessionOperationConfig,
} from "../../types";
import type { ActionHandler, RunContext } from "../types";
import { changeAccount } from "./changeAccount";
import { refreshHandler } from "./session";

export interface Authorized {
  accessToken: string;
}

/**
 * Brings an account change into the ID token, and with it into the session. The change holds also when no new tokens
 * can be had at the moment; the next renewal brings it then.
 */
export function* getRefreshedSession(
  context: RunContext,
  config: SessionOperationConfig,
): SagaGenerator<SessionData> {
  try {
    return yield* refreshHandler(context, config);
  } catch (cause) {
    if (!(cause instanceof SessionError)) {
      throw cause;
    }
    const present = yield* select(selectSessionData);
    if (present && !managedRefreshErrors.includes(cause.name)) {
      yield* put({ type: SessionActionKey.UPDATE_STATUS, status: SessionStatus.LOGGED_IN });
      return present;
    }
    throw new SessionError("Cannot refresh user data after update. Login again.", {
      name: SessionErrorKey.REFRESH_AFTER_UPDATE_ERROR,
      cause,
    });
  }
}

function updateAndRefresh<Request>(
  update: (config: KeycloakConfig, request: Request) => Promise<unknown>,
  { announced }: { announced: boolean },
): ActionHandler<[Request], SessionData> {
  return function* (context, config, request) {
    if (announced) {
      yield* put({ type: SessionActionKey.UPDATE_USER_DATA });
    }
    yield* call(update, config.keycloakConfig, request);
    return yield* getRefreshedSession(context, config);
  };
}

export const changePasswordHandler = updateAndRefresh<PasswordChange & Authorized>(changePassword, {
  announced: true,
});

export function* editUserProfileHandler(
  context: RunContext,
  config: SessionOperationConfig,
  request: { profile: Record<string, unknown> } & Authorized,
): SagaGenerator<SessionData> {
  yield* put({ type: SessionActionKey.UPDATE_USER_DATA });
  yield* changeAccount(config, { send: updateUserProfile, request });
  return yield* getRefreshedSession(context, config);
}

export const addUnverifiedEmailHandler = updateAndRefresh<{ email: string } & Authorized>(
  addUnverifiedEmail,
  { announced: false },
);

export const unlinkIdentityProviderHandler = updateAndRefresh<
  { provider: KeycloakIdentityProvider; removeAssociatedData?: boolean } & Authorized
>(unlinkIdentityProvider, { announced: false });

export function* linkIdentityProviderHandler(
  _context: RunContext,
  { keycloakConfig }: SessionOperationConfig,
  request: { provider: KeycloakIdentityProvider; redirectURI: string } & Authorized,
): SagaGenerator<string> {
  return yield* call(linkIdentityProvider, keycloakConfig, request);
}

export function* deactivateUserHandler(
  _context: RunContext,
  { keycloakConfig }: SessionOperationConfig,
  accessToken: string,
): SagaGenerator<void> {
  yield* call(deactivateUser, keycloakConfig, accessToken);
}

export function* getFirebaseTokenHandler(
  _context: RunContext,
  { keycloakConfig }: SessionOperationConfig,
  accessToken: string,
): SagaGenerator<string> {
  yield* put({ type: SessionActionKey.FETCH_FIREBASE_TOKEN });
  const token = yield* call(getFirebaseToken, keycloakConfig, accessToken);
  yield* put({ type: SessionActionKey.UPDATE_STATUS, status: SessionStatus.LOGGED_IN });
  return token;
}

export function* getSessionCompleteUserProfileHandler(
  _context: RunContext,
  { keycloakConfig }: SessionOperationConfig,
  accessToken: string,
): SagaGenerator<CompleteUserProfile> {
  const data = yield* call(getSessionCompleteUserProfile, keycloakConfig, { accessToken });
  yield* put({ type: SessionActionKey.SET_COMPLETE_USER_PROFILE, data });
  return data;
}
