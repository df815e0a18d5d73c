import { BRANDING, Cookies, CookiesKeys, SecureStorage, SecureStorageKeys } from "src/core";
import { createQueue } from "src/platform/queue";
import type { SessionData, SessionTokenData } from "../types";

/** As they were read at the start; unknown after any change. */
let heldTokens: SessionTokenData | null = null;

const isHeld = ({ refreshToken, accessToken, idToken }: SessionTokenData) =>
  heldTokens?.refreshToken === refreshToken &&
  heldTokens.accessToken === accessToken &&
  heldTokens.idToken === idToken;

/** A reading begun for the start. It serves once, and not after a change. */
let readingAhead: Promise<SessionTokenData> | null = null;

function forgetWhatWasRead(): void {
  heldTokens = null;
  readingAhead = null;
}

async function writeTokens({ refreshToken, idToken, accessToken }: SessionData): Promise<void> {
  forgetWhatWasRead();
  await Promise.all([
    SecureStorage.storeSensitiveData(SecureStorageKeys.REFRESH_TOKEN, refreshToken),
    SecureStorage.storeSensitiveData(SecureStorageKeys.ACCESS_TOKEN, accessToken),
    SecureStorage.storeSensitiveData(SecureStorageKeys.ID_TOKEN, idToken),
  ]);
}

const cookieNames = [CookiesKeys.REFRESH_TOKEN, CookiesKeys.ACCESS_TOKEN, CookiesKeys.ID_TOKEN];

/** Writing takes several steps: a logout must not be overtaken by the rest of an earlier write. */
const inOrder = createQueue();

/** Ends when no change is under way, so that a request does not leave between the old cookies and the new ones. */
export const storedTokensSettled = (): Promise<void> => inOrder(async () => {});

/**
 * Hands the tokens to the next start through the secure store, and to the backend and the web views as cookies: in this
 * order, as an app that is closed in between would leave cookies of a session that it doesn't know any more.
 */
export const storeTokens = (session: SessionData): Promise<void> =>
  inOrder(async () => {
    const { refreshToken, idToken, accessToken } = session;
    if (!isHeld(session)) {
      await writeTokens(session);
    }
    const { canonicalUrl, cookieDomain } = BRANDING;
    const options = cookieDomain ? { domain: cookieDomain } : {};
    await Cookies.clear(canonicalUrl, cookieNames);
    await Cookies.set(canonicalUrl, CookiesKeys.REFRESH_TOKEN, refreshToken, options);
    await Cookies.set(canonicalUrl, CookiesKeys.ID_TOKEN, idToken, options);
    await Cookies.set(canonicalUrl, CookiesKeys.ACCESS_TOKEN, accessToken, options);
  });

export const resetSessionDataInSecureStore = (): Promise<void> =>
  inOrder(async () => {
    forgetWhatWasRead();
    await Promise.all([
      SecureStorage.resetSensitiveData(SecureStorageKeys.REFRESH_TOKEN),
      SecureStorage.resetSensitiveData(SecureStorageKeys.ACCESS_TOKEN),
      SecureStorage.resetSensitiveData(SecureStorageKeys.ID_TOKEN),
      Cookies.clear(BRANDING.canonicalUrl, cookieNames),
    ]);
  });

async function readTokens(): Promise<SessionTokenData> {
  const [refreshToken, accessToken, idToken] = await Promise.all([
    SecureStorage.getSensitiveData(SecureStorageKeys.REFRESH_TOKEN),
    SecureStorage.getSensitiveData(SecureStorageKeys.ACCESS_TOKEN),
    SecureStorage.getSensitiveData(SecureStorageKeys.ID_TOKEN),
  ]);
  heldTokens = { refreshToken, accessToken, idToken };
  return heldTokens;
}

/** Lets the secure store work while the start waits for the app's code and for the network. */
export function readStoredTokensAhead(): Promise<SessionTokenData> {
  readingAhead ??= readTokens();
  return readingAhead;
}

export function readStoredTokens(): Promise<SessionTokenData> {
  const reading = readingAhead ?? readTokens();
  readingAhead = null;
  return reading;
}
