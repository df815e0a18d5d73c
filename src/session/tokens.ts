import { lruMemoize } from "reselect";
import { type Clock, learnTime } from "src/core";
import { KeycloakAuthMethod, SessionErrorKey } from "./constants";
import { SessionError } from "./errors";
import type { KeycloakConfig, SessionData, TokenResponse } from "./types";

interface JWTPayload {
  /** In seconds, like `iat`, the time at which the server made the token. */
  exp?: number;
  iat?: number;
  external_id?: string;
  [claim: string]: unknown;
}

function readClaims(token: string): JWTPayload {
  const [, payload] = token.split(".");
  if (payload === undefined) {
    throw new SessionError("JWT does not have enough parts.", { name: SessionErrorKey.MALFORMED_JWT });
  }
  try {
    const bytes = atob(payload.replaceAll("-", "+").replaceAll("_", "/"));
    const text = new TextDecoder("utf-8", { fatal: true }).decode(
      Uint8Array.from(bytes, (byte) => byte.charCodeAt(0)),
    );
    return JSON.parse(text);
  } catch (cause) {
    throw new SessionError("JWT payload cannot be extracted.", {
      name: SessionErrorKey.MALFORMED_JWT,
      cause,
    });
  }
}

/** Every heart on a page asks whether somebody is signed in. */
const TOKENS_IN_USE = 6;

/** Reads the claims. The signature is the server's to check. */
export const extractJWTPayload = lruMemoize(readClaims, { maxSize: TOKENS_IN_USE });

function readJWTPayload(value: unknown): JWTPayload | null {
  if (typeof value !== "string" || value === "") {
    return null;
  }
  try {
    return extractJWTPayload(value);
  } catch {
    return null;
  }
}

export const isParsableJWT = (value: unknown): value is string => Boolean(readJWTPayload(value));

/** Seconds by which the clocks of servers may differ. */
const CLOCK_TOLERANCE = 60;

/** A token from the future shows that the clock is behind: it may have expired long ago. */
export function isJWTPayloadExpired(clock: Clock, { exp, iat }: JWTPayload): boolean {
  const now = clock.unixEpochNow();
  return Boolean(exp) && (now > Number(exp) || now + CLOCK_TOLERANCE < Number(iat));
}

export function isJWTExpired(clock: Clock, token: string): boolean {
  return isJWTPayloadExpired(clock, extractJWTPayload(token));
}

export function isUsableJWT(clock: Clock, token: unknown): token is string {
  const payload = readJWTPayload(token);
  return Boolean(payload) && !isJWTPayloadExpired(clock, payload as JWTPayload);
}

const SECONDS_OF_A_NEW_TOKEN = 30;

/** A server that refuses a token which it has only just given refuses something else, and would refuse the next one, too. */
export function isNewJWT(clock: Clock, token: string): boolean {
  return clock.unixEpochNow() - Number(extractJWTPayload(token).iat) < SECONDS_OF_A_NEW_TOKEN;
}

/** Sets the clock by a token that the server has just made. */
export function learnTimeFrom(token: string): void {
  const { iat } = isParsableJWT(token) ? extractJWTPayload(token) : {};
  if (iat) {
    learnTime(iat);
  }
}

type ReceivedTokens = { [Token in keyof TokenResponse]?: TokenResponse[Token] | null };
type ClockConfig = Pick<KeycloakConfig, "clock">;

/** Turns the answer of a grant into what the session keeps. */
export function createNonRefreshableSessionData(
  { clock }: ClockConfig,
  { accessToken, refreshToken, idToken, isNewlyRegistered }: ReceivedTokens,
  { verifyExpiration = false }: { verifyExpiration?: boolean } = {},
): SessionData {
  // Whether it still holds is the server's to say: on a phone whose clock is wrong all tokens look old.
  if (!isParsableJWT(refreshToken)) {
    throw new SessionError("Missing valid refresh token", { name: SessionErrorKey.REFRESH_TOKEN_MISSING });
  }
  const read = (token: string | null | undefined, label: string): [string, JWTPayload] => {
    if (!token) {
      throw new SessionError(`${label} is missing`, { name: SessionErrorKey.MALFORMED_RESPONSE });
    }
    const payload = extractJWTPayload(token);
    if (verifyExpiration && isJWTPayloadExpired(clock, payload)) {
      const expired = label === "Access token" ? "Expired access token" : "Expired ID token";
      throw new SessionError(expired, { name: SessionErrorKey.MALFORMED_RESPONSE });
    }
    return [token, payload];
  };
  const [access, accessPayload] = read(accessToken, "Access token");
  const [id, userProfile] = read(idToken, "ID token");
  return {
    accessToken: access,
    refreshToken,
    idToken: id,
    impersonationID: (accessPayload.impersonation_id as string | null | undefined) ?? null,
    userProfile,
    ...(isNewlyRegistered ? { isNewlyRegistered } : {}),
  };
}

/** null: the refresh token is good, the others need a refresh. */
export function createRefreshableSessionData(
  config: ClockConfig,
  tokens: ReceivedTokens,
): SessionData | null {
  try {
    return createNonRefreshableSessionData(config, tokens, { verifyExpiration: true });
  } catch (error) {
    if (error instanceof SessionError && error.name === SessionErrorKey.REFRESH_TOKEN_MISSING) {
      throw error;
    }
    return null;
  }
}

const otpAuthMethods: readonly string[] = [
  KeycloakAuthMethod.EMAIL_CODE,
  KeycloakAuthMethod.EMAIL_LINK,
  KeycloakAuthMethod.PHONE_CODE,
];

export const isAuthMethodOtpBased = (authMethod: string) => otpAuthMethods.includes(authMethod);
