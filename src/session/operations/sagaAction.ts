import { select } from "src/core";
import { call, put, race, type SagaGenerator, take } from "typed-redux-saga";
import {
  SessionActionKey,
  SessionErrorKey,
  SessionOperationKey,
  type SessionStatus,
  sessionEnd,
} from "../constants";
import { SessionError } from "../errors";
import { selectSessionStatus } from "../selectors";
import type { SessionOperationConfig } from "../types";
import { defaultErrorHandlers, revertToFallbackStatus } from "./errorHandlers";
import type {
  ActionHandler,
  ErrorHandler,
  ErrorHandlers,
  ExternalCallback,
  OperationOptions,
  RunContext,
} from "./types";

/** Runs one session operation: its failures end in the session state, not at the caller. */
export class SagaAction<Params extends unknown[], Result> {
  readonly operationKey: SessionOperationKey;
  readonly configParams: SessionOperationConfig;
  readonly fallbackErrorHandler: ErrorHandler;
  readonly actionParams: Params;
  readonly defaultErrorHandlers: ErrorHandlers = defaultErrorHandlers;
  readonly actionHandler: ActionHandler<Params, Result>;
  readonly errorHandlers: ErrorHandlers;

  constructor(
    operationKey: SessionOperationKey,
    options: OperationOptions<Params, Result>,
    configParams: SessionOperationConfig,
    ...actionParams: Params
  ) {
    this.operationKey = operationKey;
    this.configParams = configParams;
    this.fallbackErrorHandler = options.fallbackErrorHandler ?? revertToFallbackStatus;
    this.actionParams = actionParams;
    this.actionHandler = options.actionHandler;
    this.errorHandlers = { ...this.defaultErrorHandlers, ...options.errorHandlers };
  }

  static createAndRun<Params extends unknown[], Result>(
    operationKey: SessionOperationKey,
    options: OperationOptions<Params, Result>,
    configParams: SessionOperationConfig,
    ...actionParams: Params
  ): SagaGenerator<Result | null> {
    return new SagaAction(operationKey, options, configParams, ...actionParams).run();
  }

  *run(): SagaGenerator<Result | null> {
    const statusAtStart = yield* select(selectSessionStatus);
    const context: RunContext = { runExternalCallback: this.runExternalCallback.bind(this) };
    try {
      return yield* this.#runUntilSessionEnds(context);
    } catch (error) {
      if (!(error instanceof SessionError)) {
        throw error;
      }
      yield* this.#handleError(context, error, statusAtStart);
      return null;
    }
  }

  /** What an operation still brings after a logout belongs to nobody: it is dropped, callbacks included. */
  *#runUntilSessionEnds(context: RunContext): SagaGenerator<Result | null> {
    const { actionHandler, configParams, actionParams } = this;
    if (this.operationKey === SessionOperationKey.LOGOUT) {
      return yield* actionHandler(context, configParams, ...actionParams);
    }
    const { outcome } = yield* race({
      outcome: call(function* () {
        return { result: yield* actionHandler(context, configParams, ...actionParams) };
      }),
      sessionEnd: take(sessionEnd),
    });
    return outcome ? outcome.result : null;
  }

  *#handleError(
    context: RunContext,
    error: SessionError,
    statusAtStart: SessionStatus | null,
  ): SagaGenerator<void> {
    error.source = this.operationKey;
    const handleError = this.errorHandlers[error.name] ?? this.fallbackErrorHandler;
    yield* handleError(context, error, statusAtStart, this.configParams);
    if (this.configParams.storeErrors !== false) {
      yield* put({ type: SessionActionKey.SET_ERROR, error });
    }
    const onSessionError = this.configParams.callbacks?.onSessionError;
    if (onSessionError) {
      yield* call(onSessionError as (error: SessionError) => unknown, error);
    }
  }

  *runExternalCallback<Args extends unknown[]>(
    { callback, onError }: ExternalCallback<Args>,
    ...args: Args
  ): SagaGenerator<void> {
    try {
      yield* call(callback, ...args);
    } catch (cause) {
      if (onError) {
        this.errorHandlers[SessionErrorKey.EXTERNAL_CALLBACK_ERROR] = onError;
      }
      throw new SessionError("An error occur when executed the client callback.", {
        name: SessionErrorKey.EXTERNAL_CALLBACK_ERROR,
        cause,
      });
    }
  }
}
