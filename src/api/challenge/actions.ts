import { Resource, type TolvikAuthScheme } from "src/core";
import { actionsOfResource } from "../resource/actions";

const PREFIX = "TOLVIKCHALLENGE";

export const TolvikActions = Object.freeze({
  ...actionsOfResource(Resource.TOLVIK_CHALLENGE),
  /** Also drops the challenge page. */
  SET_REQUIRED_AUTH_SCHEMES: `${PREFIX}/SET_REQUIRED_AUTH_SCHEMES`,
  CHALLENGE_COMPLETED: `${PREFIX}/CHALLENGE_COMPLETED`,
  CHALLENGE_ERROR: `${PREFIX}/CHALLENGE_ERROR`,
  CAPTCHA_COMPLETED: `${PREFIX}/CAPTCHA_COMPLETED`,
  /** Fetches again whatever failed because of a challenge. */
  RETRY_RESOURCES: `${PREFIX}/RETRY_RESOURCES`,
});

export type ChallengeCompletedAction = { type: string; payload: unknown; secret: string };
export type CaptchaCompletedAction = { type: string; token: string; onSuccessAction?: string };
export type SetRequiredAuthSchemesAction = {
  type: string;
  requiredAuthSchemes: readonly TolvikAuthScheme[] | null;
};

export const setRequiredAuthSchemes = (
  requiredAuthSchemes: readonly TolvikAuthScheme[] | null,
): SetRequiredAuthSchemesAction => ({ type: TolvikActions.SET_REQUIRED_AUTH_SCHEMES, requiredAuthSchemes });
