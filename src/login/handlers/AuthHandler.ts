import { CloseLoginActions, ErrorTracker, LoginAppError } from "src/core";
import { SessionError } from "src/session";
import { type AuthMethod, SessionActionKey, SessionErrorKey } from "src/session/constants";
import type { SessionData } from "src/session/types";
import { all, call, put, type SagaGenerator, spawn } from "typed-redux-saga";
import * as analytics from "../analytics";
import { deferUsername } from "../deferredUsername";
import { showFailureToast } from "../failureToast";
import { ensureConsistentAuth } from "../firebase";
import { computeNextScreenSaga } from "../nextScreen";
import { saveLocalSavedAccount } from "../rememberedAccounts";
import type { LocalSavedAccount, Username } from "../types";

/** The identity server's own words where it has sent some. */
function describe(error: unknown): string {
  const body = error instanceof SessionError ? error.extra.httpResponseBody : null;
  const description = (body as { error_description?: string } | null)?.error_description;
  return description ?? (error instanceof Error ? error.message : String(error));
}

const isNamed = (error: unknown, name: SessionErrorKey): error is SessionError =>
  error instanceof SessionError && error.name === name;

function createAccount(
  { userProfile, isNewlyRegistered }: SessionData,
  password?: string,
): LocalSavedAccount {
  return {
    id: userProfile.external_id ?? "",
    name: userProfile.name,
    phoneNumber: userProfile.phone_number,
    email: userProfile.email,
    imageID: userProfile.image_id,
    isNewlyRegistered,
    passwordless: !password,
  };
}

/** What every way into an account has in common. */
export abstract class AuthHandler {
  abstract method(): AuthMethod;

  /** One tap on a remembered account brings that account along. */
  abstract login(account?: LocalSavedAccount): SagaGenerator<void>;
  abstract signup(): SagaGenerator<void>;

  /** Signs out of an outside provider; reports its own failures. */
  logout?(): SagaGenerator<void>;

  *onLoginInitialized(): SagaGenerator<void> {
    yield* spawn(analytics.trackLoginAttempt, this.method());
  }

  *onLoginFailed(error: unknown): SagaGenerator<void> {
    if (isNamed(error, SessionErrorKey.NO_ACCOUNT_ASSOCIATED)) {
      yield* put({ type: SessionActionKey.SET_ERROR, error });
      deferUsername(error.extra.username as Username);
    }
    yield* spawn(analytics.trackLoginFailed, this.method(), describe(error));
  }

  *onLoginSucceed(sessionData: SessionData, password?: string): SagaGenerator<void> {
    yield* spawn(analytics.trackLoginSuccess, this.method());
    yield* this.#welcome(sessionData, password);
  }

  *onSignUpInitialized(): SagaGenerator<void> {
    yield* spawn(analytics.trackSignUpAttempt, this.method());
  }

  *onSignUpFailed(error: unknown): SagaGenerator<void> {
    if (isNamed(error, SessionErrorKey.ACCOUNT_ALREADY_REGISTERED)) {
      yield* put({ type: SessionActionKey.SET_ERROR, error });
    }
    yield* spawn(analytics.trackSignUpFailed, this.method(), describe(error));
  }

  *onSignUpSucceed(sessionData: SessionData, password?: string): SagaGenerator<void> {
    yield* spawn(analytics.trackSignUpSuccess, this.method());
    yield* this.#welcome(sessionData, password);
  }

  *#welcome(sessionData: SessionData, password?: string): SagaGenerator<void> {
    yield* spawn(saveLocalSavedAccount, createAccount(sessionData, password), password);
    deferUsername();
    yield* all([
      call(computeNextScreenSaga, { type: CloseLoginActions.COMPUTE_NEXT_SCREEN, sessionData }),
      call(ensureConsistentAuth),
    ]);
  }

  isManagedError(error: unknown): boolean {
    return error instanceof SessionError || error instanceof LoginAppError;
  }

  // biome-ignore lint/correctness/useYield: handlers that show something wait here
  *handleError(error: unknown): SagaGenerator<void> {
    if (!this.isManagedError(error)) {
      ErrorTracker.captureException(error);
    }
  }

  showToastError(text: string): void {
    showFailureToast(text);
  }
}
