import { runCommand } from "src/api/command";
import { call, type SagaGenerator } from "typed-redux-saga";
import { getSessionCompleteUserProfile } from "../../client";
import type { SessionErrorKey } from "../../constants";
import { isUndecided, SessionError } from "../../errors";
import type { CompleteUserProfile, KeycloakConfig, SessionOperationConfig } from "../../types";
import type { ActionHandler, RunContext } from "../types";
import type { Authorized } from "./account";

export interface AccountChange<Request> {
  send(config: KeycloakConfig, request: Request): Promise<unknown>;
  /**
   * Whether the account holds the change, asked when the server refuses to make it a second time. Throws when nobody can
   * say. Absent for one that is never refused for that.
   */
  isMade?: ActionHandler<[Request], boolean>;
}

interface Answer {
  readonly refusal?: unknown;
}

export const hasName = (error: unknown, ...names: SessionErrorKey[]): boolean =>
  error instanceof SessionError && names.includes(error.name);

/** Keeps passwords and codes out of the device's storage: even a fingerprint of them would help to guess them. */
const toJSON = () => null;

/** Changes something about the account once. When the answer gets lost, the same is sent again. */
export function* changeAccount<Request extends Authorized>(
  context: RunContext,
  config: SessionOperationConfig,
  { send, isMade }: AccountChange<Request>,
  request: Request,
): SagaGenerator<void> {
  function* ask(): SagaGenerator<Answer> {
    try {
      yield* call(send, config.keycloakConfig, request);
      return {};
    } catch (refusal) {
      if (isUndecided(refusal)) {
        throw refusal;
      }
      return { refusal };
    }
  }
  const outcome = yield* runCommand<Answer>({
    subject: "account",
    // The same change is still the same after the tokens were renewed.
    content: { ...request, accessToken: null, toJSON },
    send: ask,
    *look() {
      const answer = yield* ask();
      return answer.refusal && isMade && (yield* isMade(context, config, request)) ? {} : answer;
    },
  });
  const failure = outcome.status === "done" ? outcome.result.refusal : outcome.error;
  if (failure) {
    throw failure;
  }
}

/** Whether the identity server's record shows a change. */
export const isInProfile = <Request extends Authorized>(
  shows: (profile: CompleteUserProfile, request: Request) => boolean,
): ActionHandler<[Request], boolean> =>
  function* (_context, { keycloakConfig }, request) {
    const { accessToken } = request;
    return shows(yield* call(getSessionCompleteUserProfile, keycloakConfig, { accessToken }), request);
  };
