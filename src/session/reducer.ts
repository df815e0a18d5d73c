import type { Action } from "redux";
import { RestoreSessionStatus, SessionActionKey, SessionActions, SessionStatus } from "./constants";
import type { SessionAction, SessionState } from "./types";

const initialState: SessionState = {
  status: SessionStatus.READY_TO_LOGIN,
  restoreSessionStatus: RestoreSessionStatus.IDLE,
  accessToken: null,
  refreshToken: null,
  idToken: null,
  impersonationID: null,
  userProfile: null,
  completeUserProfile: null,
  hasEnded: false,
  activeOtpOperation: null,
  error: null,
};

/** Steps that only announce what the session is busy with. */
const statusOfStep: Partial<Record<SessionActionKey, SessionStatus>> = {
  [SessionActionKey.RESOLVE_AUTH_METHOD]: SessionStatus.RESOLVING_AUTH_METHOD,
  [SessionActionKey.LOGIN]: SessionStatus.LOGGING_IN,
  [SessionActionKey.REFRESH]: SessionStatus.REFRESHING,
  [SessionActionKey.LOGOUT]: SessionStatus.LOGGING_OUT,
  [SessionActionKey.SEND_LINK]: SessionStatus.SENDING_LINK,
  [SessionActionKey.SEND_OTP]: SessionStatus.SENDING_OTP,
  [SessionActionKey.RESEND_OTP]: SessionStatus.SENDING_OTP,
  [SessionActionKey.FETCH_FIREBASE_TOKEN]: SessionStatus.FETCHING_FIREBASE_TOKEN,
  [SessionActionKey.UPDATE_USER_DATA]: SessionStatus.UPDATING_USER_DATA,
};

/**
 * The last requests of a logout may refresh the tokens, which does not call it off. An account change ends with new tokens,
 * and its form stays busy until they are there.
 */
const getNextStatus = ({ status }: SessionState, next: SessionStatus): SessionStatus =>
  status === SessionStatus.LOGGING_OUT ||
  (status === SessionStatus.UPDATING_USER_DATA && next === SessionStatus.REFRESHING)
    ? status
    : next;

function storeSession(
  state: SessionState,
  { data }: SessionAction & { type: typeof SessionActionKey.STORE },
): SessionState {
  return {
    ...state,
    status: getNextStatus(state, SessionStatus.LOGGED_IN),
    accessToken: data.accessToken,
    refreshToken: data.refreshToken,
    idToken: data.idToken,
    impersonationID: data.impersonationID,
    userProfile: data.userProfile,
    hasEnded: false,
    error: null,
  };
}

export function sessionReducer(state: SessionState = initialState, incoming: Action): SessionState {
  const action = incoming as SessionAction;
  switch (action.type) {
    case SessionActionKey.STORE:
      return storeSession(state, action);
    case SessionActionKey.RESTORE:
      return {
        ...state,
        status: SessionStatus.RESTORING_SESSION,
        restoreSessionStatus: RestoreSessionStatus.RESTORING,
        error: null,
      };
    case SessionActionKey.RESTORE_DONE:
      return { ...state, restoreSessionStatus: RestoreSessionStatus.IDLE };
    case SessionActionKey.UPDATE_STATUS:
      return { ...state, status: action.status };
    case SessionActionKey.SET_ACTIVE_OTP_OPERATION:
      return { ...state, activeOtpOperation: action.data ?? null, error: null };
    case SessionActions.ENDED:
      return { ...state, hasEnded: true };
    case SessionActionKey.RESET:
      return { ...initialState };
    case SessionActionKey.SET_ERROR:
      return { ...state, error: action.error, restoreSessionStatus: RestoreSessionStatus.IDLE };
    case SessionActionKey.UPDATE_USER_PROFILE:
      return { ...state, userProfile: { ...state.userProfile, ...action.data } };
    case SessionActionKey.SET_COMPLETE_USER_PROFILE:
      return { ...state, completeUserProfile: action.data };
    default: {
      const status = statusOfStep[action.type];
      return status === undefined ? state : { ...state, status: getNextStatus(state, status), error: null };
    }
  }
}
