import isEqual from "fast-deep-equal";
import { createSelector, lruMemoize } from "reselect";
import type { SessionData, SessionTokenData, SessionUserProfile, StateWithSession } from "./types";

/** Claims that describe the token and not the person: each refresh changes them. */
const TOKEN_CLAIMS = ["exp", "iat", "nbf", "jti", "auth_time", "at_hash", "nonce"] as const;

function personalClaims(profile: SessionUserProfile): SessionUserProfile {
  const claims = { ...profile };
  for (const claim of TOKEN_CLAIMS) {
    delete claims[claim];
  }
  return claims;
}

function isSamePerson(previous: SessionUserProfile | null, next: SessionUserProfile | null): boolean {
  return previous === null || next === null
    ? previous === next
    : isEqual(personalClaims(previous), personalClaims(next));
}

export const selectSessionStatus = (state: StateWithSession) => state.session.status;

export const selectHasSessionEnded = (state: StateWithSession) => state.session.hasEnded;

export const selectRestoreSessionStatus = (state: StateWithSession) => state.session.restoreSessionStatus;

export const selectImpersonationID = (state: StateWithSession) => state.session.impersonationID;

export const selectSessionError = (state: StateWithSession) => state.session.error || null;

export const selectSessionAccessToken = (state: StateWithSession) => state.session.accessToken || null;

export const selectSessionRefreshToken = (state: StateWithSession) => state.session.refreshToken || null;

const selectSessionIdToken = (state: StateWithSession) => state.session.idToken || null;

/** A selector of the library would remember every token that was ever used. */
const combineTokens = lruMemoize(
  (accessToken: string | null, refreshToken: string | null, idToken: string | null): SessionTokenData => ({
    accessToken,
    refreshToken,
    idToken,
  }),
);

export const selectSessionTokenData = (state: StateWithSession) =>
  combineTokens(
    selectSessionAccessToken(state),
    selectSessionRefreshToken(state),
    selectSessionIdToken(state),
  );

export const selectSessionData = createSelector(
  [selectSessionTokenData, selectImpersonationID, (state: StateWithSession) => state.session.userProfile],
  ({ accessToken, refreshToken, idToken }, impersonationID, userProfile): SessionData | null =>
    accessToken && refreshToken && idToken && userProfile
      ? { accessToken, refreshToken, idToken, impersonationID, userProfile }
      : null,
);

/** Stays the same object while a refresh brings nothing new about the person. */
export const selectSessionUserProfile = createSelector(
  [(state: StateWithSession) => state.session.userProfile],
  (userProfile) => userProfile || null,
  {
    memoizeOptions: { resultEqualityCheck: isSamePerson },
    devModeChecks: { identityFunctionCheck: "never" },
  },
);

export const selectSessionActiveOtpOperation = (state: StateWithSession) =>
  state.session.activeOtpOperation || null;

export const selectSessionCompleteUserProfile = (state: StateWithSession) =>
  state.session.completeUserProfile || null;
