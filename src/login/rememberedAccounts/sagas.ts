import isEqual from "fast-deep-equal";
import { createLocalStorageFetchResourceSaga } from "src/api";
import {
  CredentialsStorage,
  LoginAppError,
  LoginErrorCode,
  Resource,
  Storage,
  StorageKeys,
  select,
  watchLatest,
} from "src/core";
import { system } from "src/platform/system";
import { changePassword } from "src/session/sagas";
import { EventName, trackEventAction, trackEventSaga } from "src/tracking";
import { call, delay, put, type SagaGenerator } from "typed-redux-saga";
import { v4 as createUUID } from "uuid";
import type { LocalSavedAccount } from "../types";
import { LocalSavedAccountsActions, type removeLocalSavedAccount } from "./actions";
import { selectLocalSavedAccounts } from "./selectors";

/** Android opens its prompt only once the screen has come to rest. */
const PAUSE_BEFORE_PROMPT = 1000;

export const fetchLocalSavedAccounts = createLocalStorageFetchResourceSaga(
  Resource.LOCAL_SAVED_ACCOUNTS,
  LocalSavedAccountsActions,
);

function* storeAccounts(accounts: readonly LocalSavedAccount[]): SagaGenerator<void> {
  yield* put({ type: LocalSavedAccountsActions.SET, data: accounts });
  yield* call(Storage.storeData, StorageKeys.LOCAL_SAVED_ACCOUNTS, accounts);
}

/** Gives an account that came from a sign-in provider a password of its own; yields nothing when it is refused. */
function* createPassword(): SagaGenerator<string | null> {
  const newPassword = createUUID();
  return (yield* changePassword({ newPassword })) ? newPassword : null;
}

const withoutEmptyFields = (account: LocalSavedAccount) =>
  Object.fromEntries(
    Object.entries(account).filter(([, value]) => value !== undefined),
  ) as unknown as LocalSavedAccount;

/** Remembers an account after a login; `onlyIfRemembered` just brings a known one up to date. */
export function* saveLocalSavedAccount(
  given: LocalSavedAccount,
  givenPassword?: string,
  onlyIfRemembered = false,
): SagaGenerator<void> {
  const account = withoutEmptyFields(given);
  if (!account.email && !account.phoneNumber) {
    // Nothing would name it at the next login.
    return;
  }
  let password: string | null = givenPassword || null;
  if (account.passwordless) {
    const canBeRemembered = account.isNewlyRegistered && CredentialsStorage.isAvailable();
    password = canBeRemembered ? yield* createPassword() : null;
    if (password === null) {
      return;
    }
  }
  if (password) {
    yield* call(CredentialsStorage.storeCredentials, account.id, password);
  }
  const accounts = yield* select(selectLocalSavedAccounts);
  const remembered = accounts.find(({ id }) => id === account.id);
  // An update does not know how the account began.
  const updated = remembered?.passwordless ? { passwordless: true, ...account } : account;
  if ((onlyIfRemembered && !remembered) || isEqual(remembered, updated)) {
    return;
  }
  yield* storeAccounts([updated, ...accounts.filter(({ id }) => id !== account.id)]);
}

/** The device asks who is there; a dismissed prompt fails, and so does a login that is given up before it opens. */
export function* getPasswordForLocalSavedAccount(
  { id }: LocalSavedAccount,
  isStillAsked = () => true,
): SagaGenerator<string | undefined> {
  if (!CredentialsStorage.isAvailable()) {
    return undefined;
  }
  if (!system.isIOS) {
    yield* delay(PAUSE_BEFORE_PROMPT);
    if (!isStillAsked()) {
      throw new LoginAppError(LoginErrorCode.CANCELED);
    }
  }
  const credentials = yield* call(CredentialsStorage.getCredentials, id);
  return credentials?.password;
}

/** The password that the app has given to an account from a provider, and that nobody else knows. */
export function* getCreatedPassword(userExternalID: string | undefined): SagaGenerator<string | undefined> {
  const accounts = yield* select(selectLocalSavedAccounts);
  const account = accounts.find(({ id, passwordless }) => passwordless && id === userExternalID);
  return account && (yield* getPasswordForLocalSavedAccount(account));
}

/** Keeps one tap enough after a change of the password. */
export function* updateRememberedPassword(
  userExternalID: string | undefined,
  password: string,
): SagaGenerator<void> {
  const accounts = yield* select(selectLocalSavedAccounts);
  const account = accounts.find(({ id }) => id === userExternalID);
  if (account) {
    yield* saveLocalSavedAccount({ ...account, passwordless: false }, password);
  }
}

function* removeLocalSavedAccountSaga({
  account,
}: ReturnType<typeof removeLocalSavedAccount>): SagaGenerator<void> {
  const accounts = yield* select(selectLocalSavedAccounts);
  yield* storeAccounts(accounts.filter(({ id }) => id !== account.id));
  yield* call(CredentialsStorage.removeCredentials, account.id);
  const event = { event: EventName.REMOVE_LOCAL_SAVED_ACCOUNT, parameters: { userID: account.id } };
  yield* trackEventSaga(trackEventAction(event));
}

export function* localSavedAccountsSaga(): SagaGenerator<void> {
  yield* watchLatest(LocalSavedAccountsActions.FETCH, fetchLocalSavedAccounts);
  yield* watchLatest(LocalSavedAccountsActions.DELETE, removeLocalSavedAccountSaga);
}
