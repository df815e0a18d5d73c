import { TOLVIK_API } from "src/core";
import { SessionErrorKey } from "src/session/constants";
import { selectSessionError } from "src/session/selectors";
import { call, delay, race, type SagaGenerator, select, take } from "typed-redux-saga";
import { type SetRequiredAuthSchemesAction, TolvikActions } from "./actions";

const isDemandMet = (action: { type: string; requiredAuthSchemes?: unknown }): boolean =>
  action.type === TolvikActions.SET_REQUIRED_AUTH_SCHEMES && action.requiredAuthSchemes === null;

/** Runs a saga that talks to the identity server once more when a challenge stood in its way and has been met. */
export function retrySagaOnTolvikError<Arguments extends unknown[], Result>(
  saga: (...args: Arguments) => SagaGenerator<Result>,
): (...args: Arguments) => SagaGenerator<Result> {
  return function* retryAfterChallenge(...args) {
    const result = yield* call(saga, ...args);
    const error = yield* select(selectSessionError);
    if (error?.name !== SessionErrorKey.WWW_AUTH_REQUIRED) {
      return result;
    }
    const { met } = yield* race({
      met: take<SetRequiredAuthSchemesAction>(isDemandMet),
      pause: delay(TOLVIK_API.timeout),
    });
    return met ? yield* call(saga, ...args) : result;
  };
}
