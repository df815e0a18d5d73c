import type { SagaGenerator } from "typed-redux-saga";
import type { SessionErrorKey, SessionStatus } from "../constants";
import type { SessionError } from "../errors";
import type { SessionOperationConfig } from "../types";

export interface ExternalCallback<Args extends unknown[]> {
  callback: (...args: Args) => unknown;
  /** Handles the callback's failure in place of the operation's fallback. */
  onError?: ErrorHandler;
}

export interface RunContext {
  runExternalCallback<Args extends unknown[]>(
    external: ExternalCallback<Args>,
    ...args: Args
  ): SagaGenerator<void>;
}

/** Puts the session back into a sound state after a failure. */
export type ErrorHandler = (
  context: RunContext,
  error: SessionError,
  statusAtStart: SessionStatus | null,
  config: SessionOperationConfig,
) => SagaGenerator<void>;

export type ErrorHandlers = Partial<Record<SessionErrorKey, ErrorHandler>>;

export type ActionHandler<Params extends unknown[], Result> = (
  context: RunContext,
  config: SessionOperationConfig,
  ...params: Params
) => SagaGenerator<Result>;

export interface OperationOptions<Params extends unknown[], Result> {
  actionHandler: ActionHandler<Params, Result>;
  errorHandlers?: ErrorHandlers;
  fallbackErrorHandler?: ErrorHandler;
}
