import { useCallback } from "react";
import { useStore } from "src/core";
import { useNavigateToLogin } from "src/navigation";
import { selectSessionUserProfile } from "src/session/selectors";

/** Runs the callback for signed-in people; others are sent to log in and have to ask again. */
export function useAuthProtectedCallback<Result>(callback: () => Result): () => Result | undefined {
  const { getState } = useStore();
  const logIn = useNavigateToLogin();
  return useCallback(() => {
    if (selectSessionUserProfile(getState())) {
      return callback();
    }
    logIn();
    return undefined;
  }, [getState, callback, logIn]);
}
