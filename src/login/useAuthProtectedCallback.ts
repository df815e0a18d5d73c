import { useCallback } from "react";
import { useStore } from "react-redux";
import { useNavigateToLogin } from "src/navigation";
import { selectSessionUserProfile } from "src/session/selectors";
import type { StateWithSession } from "src/session/types";

/** Runs the callback for signed-in people; others are sent to log in and have to ask again. */
export function useAuthProtectedCallback<Result>(callback: () => Result): () => Result | undefined {
  const { getState } = useStore<StateWithSession>();
  const logIn = useNavigateToLogin();
  return useCallback(() => {
    if (selectSessionUserProfile(getState())) {
      return callback();
    }
    logIn();
    return undefined;
  }, [getState, callback, logIn]);
}
