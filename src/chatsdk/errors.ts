import { NexilPrivateErrorCode, NexilPublicErrorCode } from "./constants";
import type { ErrorDTO, ErrorState } from "./types";

type Details = Record<string, unknown>;

const FALLBACK_MESSAGE = "Something went wrong";
const PUBLIC_CODES: readonly string[] = Object.values(NexilPublicErrorCode);

/** Every failure of the chat client. Test its `code`, never its class. */
export class NexilError extends Error {
  readonly code: string;
  readonly data?: Details;

  constructor(message: string, code: string, data?: Details, cause?: unknown) {
    super(message);
    this.code = code;
    this.name = code.toUpperCase();
    this.data = cause instanceof NexilError && cause.data ? { ...cause.data, ...data } : data;
    if (cause instanceof Error && cause.stack) {
      this.stack = `${cause.stack}\n${this.stack}`;
    }
  }

  static from(failure: unknown): NexilError {
    if (failure instanceof NexilError) {
      return failure;
    }
    const known: { message?: string; errors?: unknown; code?: unknown; data?: Details } = Object(failure);
    const message = Array.isArray(known.errors) ? known.errors.map(String).join("\n") : known.message;
    const code = known.code ? String(known.code) : NexilPrivateErrorCode.UNKNOWN;
    return new NexilError(message || FALLBACK_MESSAGE, code, known.data, failure);
  }

  static fromDTO({ message, data }: ErrorDTO = {}): NexilError {
    return new NexilError(
      message || FALLBACK_MESSAGE,
      data?.code || NexilPrivateErrorCode.UNKNOWN,
      data?.data,
    );
  }

  toState(): ErrorState {
    return { code: this.code, message: this.message, data: this.data };
  }

  /** As a peer may see it: private codes and their details stay here. */
  toJSONDTO(): { error: ErrorState } {
    const hidden = { code: NexilPublicErrorCode.SERVER_ERROR, message: FALLBACK_MESSAGE };
    return { error: PUBLIC_CODES.includes(this.code) ? this.toState() : hidden };
  }

  toDTO(): Error & ErrorDTO {
    const { message, code, data } = this.toJSONDTO().error;
    return Object.assign(new Error(message), { stack: undefined, data: { data, code } });
  }

  getLogData() {
    return {
      task_exception_name: this.name,
      task_exception_message: this.message,
      ...(this.code !== NexilPublicErrorCode.UNAUTHORIZED && { stack: this.stack }),
      ...(this.data && { data: [JSON.stringify(this.data)] }),
    };
  }
}

const withCode = (code: string) =>
  class extends NexilError {
    constructor(message = FALLBACK_MESSAGE, data?: Details, cause?: unknown) {
      super(message, code, data, cause);
    }
  };

export class InternalServerError extends withCode(NexilPrivateErrorCode.UNKNOWN) {}
export class TimeoutError extends withCode(NexilPrivateErrorCode.TIMEOUT) {}
export class AuthorizationError extends withCode(NexilPublicErrorCode.UNAUTHORIZED) {}
export class ValidationError extends withCode(NexilPublicErrorCode.BAD_REQUEST) {}
export class SerializationError extends withCode(NexilPrivateErrorCode.UNSERIALIZABLE) {}
export class ConfigurationError extends withCode(NexilPrivateErrorCode.MISCONFIGURED) {}
export class ResourceNotFoundError extends withCode(NexilPublicErrorCode.RESOURCE_NOT_FOUND) {}
export class ProgrammingError extends withCode(NexilPrivateErrorCode.PROGRAMMING) {}

export class SessionExpiredError extends AuthorizationError {
  constructor(data?: Details) {
    super("Session expired", data);
  }
}

export class HttpError extends NexilError {
  constructor(status: number, data?: Details, cause?: unknown) {
    super(`HTTP error occurred, status: ${status}`, NexilPrivateErrorCode.HTTP_ERROR, data, cause);
  }
}

export class RateLimitError extends NexilError {
  constructor(limiter: string, key: string, msTilNext: number) {
    super("Hit rate limit", NexilPrivateErrorCode.RATE_LIMITED, { limiter, key, msTilNext });
  }
}
