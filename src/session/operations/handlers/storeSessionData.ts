import { put, type SagaGenerator } from "typed-redux-saga";
import { SessionActionKey } from "../../constants";
import type { SessionData, SessionOperationConfig } from "../../types";
import { endRenewalPause } from "../renewalPause";
import type { RunContext } from "../types";

/** Hands new tokens to the app first, so that nothing sees a session whose cookies are missing. */
export function* storeSessionData(
  context: RunContext,
  { callbacks }: SessionOperationConfig,
  data: SessionData,
): SagaGenerator<void> {
  if (callbacks?.onSessionUpdate) {
    yield* context.runExternalCallback({ callback: callbacks.onSessionUpdate }, { ...data });
  }
  endRenewalPause();
  yield* put({ type: SessionActionKey.STORE, data });
}
