import { runCommand } from "src/api/command";
import { isLostConnection } from "src/core";
import { call, type SagaGenerator } from "typed-redux-saga";
import { getSessionCompleteUserProfile } from "../../client";
import type { CompleteUserProfile, SessionOperationConfig } from "../../types";
import type { Authorized } from "./account";

interface AccountChange<Request> {
  send(config: SessionOperationConfig["keycloakConfig"], request: Request): Promise<unknown>;
  request: Request;
  /** Whether the identity server's record shows the change. Absent for one that can be sent again without harm. */
  isMade?: (profile: CompleteUserProfile) => boolean;
}

interface Answer {
  readonly refusal?: unknown;
}

/** Changes something about the account once, also when the answer gets lost. */
export function* changeAccount<Request extends Authorized>(
  { keycloakConfig }: SessionOperationConfig,
  { send, request, isMade }: AccountChange<Request>,
): SagaGenerator<void> {
  const { accessToken, ...content } = request;
  function* ask(): SagaGenerator<Answer> {
    try {
      yield* call(send, keycloakConfig, request);
      return {};
    } catch (refusal) {
      if (isLostConnection(refusal)) {
        throw refusal;
      }
      return { refusal };
    }
  }
  const outcome = yield* runCommand<Answer>({
    subject: "account",
    content,
    send: ask,
    *look() {
      if (!isMade) {
        return yield* ask();
      }
      return isMade(yield* call(getSessionCompleteUserProfile, keycloakConfig, { accessToken })) ? {} : null;
    },
  });
  const failure = outcome.status === "done" ? outcome.result.refusal : outcome.error;
  if (failure) {
    throw failure;
  }
}
