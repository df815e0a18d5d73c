import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { ErrorTracker } from "src/core";
import { TolvikActions } from "./actions";

/** For the captcha screen: hands its token to the challenge. */
export function useOnCaptchaCompleted(): (token: string, onSuccessAction?: string) => void {
  const dispatch = useDispatch();
  return useCallback(
    (token, onSuccessAction) => {
      dispatch({ type: TolvikActions.CAPTCHA_COMPLETED, token, onSuccessAction });
    },
    [dispatch],
  );
}

/** Reads the one message that the hidden page posts: its solution or its failure. */
export function useHandleChallengeWebviewMessage(): (message: string) => void {
  const dispatch = useDispatch();
  return useCallback(
    (message) => {
      try {
        const { error, challengeSolution, secret } = JSON.parse(message);
        if (error) {
          throw new Error(String(error));
        }
        dispatch({ type: TolvikActions.CHALLENGE_COMPLETED, payload: challengeSolution, secret });
      } catch (error) {
        ErrorTracker.captureException(error, { errorSource: "Tolvik" });
        dispatch({ type: TolvikActions.CHALLENGE_ERROR });
      }
    },
    [dispatch],
  );
}
