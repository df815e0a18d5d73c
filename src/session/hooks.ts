import { useCallback, useMemo } from "react";
import { useDispatch } from "react-redux";
import type { Action } from "redux";
import { useSelector } from "src/core";
import { resetSession, resetSessionError, startLoginAttempt } from "./actions";
import { SessionStatus } from "./constants";
import {
  selectImpersonationID,
  selectSessionAccessToken,
  selectSessionActiveOtpOperation,
  selectSessionError,
  selectSessionRefreshToken,
  selectSessionStatus,
  selectSessionTokenData,
  selectSessionUserProfile,
} from "./selectors";
import { isUsableJWT } from "./tokens";
import type { KeycloakConfig } from "./types";

export const useSessionStatus = () => useSelector(selectSessionStatus);
export const useImpersonationID = () => useSelector(selectImpersonationID);
export const useSessionError = () => useSelector(selectSessionError);
export const useSessionAccessToken = () => useSelector(selectSessionAccessToken);
export const useSessionRefreshToken = () => useSelector(selectSessionRefreshToken);
export const useSessionTokenData = () => useSelector(selectSessionTokenData);
export const useSessionUserProfile = () => useSelector(selectSessionUserProfile);
export const useSessionActiveOtpOperation = () => useSelector(selectSessionActiveOtpOperation);

function useDispatched(createAction: () => Action): () => void {
  const dispatch = useDispatch();
  return useCallback(() => {
    dispatch(createAction());
  }, [dispatch, createAction]);
}

export const useResetSession = () => useDispatched(resetSession);
export const useResetSessionError = () => useDispatched(resetSessionError);
export const useStartLoginAttempt = () => useDispatched(startLoginAttempt);

/** Whether somebody is signed in with a refresh token that still holds. */
export function useHasActiveSession({ clock }: Pick<KeycloakConfig, "clock">): boolean {
  const status = useSessionStatus();
  const refreshToken = useSessionRefreshToken();
  return useMemo(
    () => status === SessionStatus.LOGGED_IN && isUsableJWT(clock, refreshToken),
    [status, refreshToken, clock],
  );
}
