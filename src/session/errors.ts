import { isLostConnection } from "src/core";
import { SessionErrorKey, type SessionOperationKey } from "./constants";

interface SessionErrorOptions {
  name: SessionErrorKey;
  source?: SessionOperationKey | null;
  extra?: Record<string, unknown>;
  cause?: unknown;
}

/** Every failure of the identity library, told apart by its name. */
export class SessionError extends Error {
  override readonly name!: SessionErrorKey;
  /** The operation that failed. */
  source!: SessionOperationKey | null;
  readonly extra!: Record<string, unknown>;

  constructor(message: string, { name, source = null, extra = {}, cause }: SessionErrorOptions) {
    super(message, { cause });
    // Hidden from enumeration: a generic walk over the fields must not spread response details.
    Object.defineProperties(this, {
      name: { value: name, writable: false, enumerable: false },
      source: { value: source, writable: true, enumerable: false },
      extra: { value: extra, writable: false, enumerable: false },
    });
  }

  toJSON(): Record<string, unknown> {
    return { name: this.name, source: this.source, ...this.extra };
  }
}

/** Nothing tells whether the change was made. A gateway may give up on one that the server behind it makes all the same. */
export const isUndecided = (error: unknown): boolean =>
  isLostConnection(error) || (error instanceof SessionError && error.name === SessionErrorKey.SERVER_GATEWAY);

export interface HTTPErrorDetails {
  httpRequestURL?: string;
  httpRequestAccept?: string | null;
  httpRequestAcceptLanguage?: string | null;
  httpResponseStatus?: number;
  httpResponseContentType?: string | null;
  httpResponseBody?: unknown;
  httpResponseWwwAuthenticateHeader?: string | null;
  /** Seconds that the server asks to wait before the next request. */
  httpResponseRetryAfter?: number;
}

const pairs = (...entries: [string, string | null | undefined][]) => entries.filter(([, value]) => value);

/** A failed exchange with the identity server; `extra` describes request and response. */
export class SessionHTTPError extends SessionError {
  static stringify(value: unknown): unknown {
    if (!value || typeof value === "string") {
      return value;
    }
    try {
      return `#${JSON.stringify(value)}`;
    } catch {
      return String(value);
    }
  }

  override toJSON(): Record<string, unknown> {
    const {
      httpRequestURL,
      httpRequestAccept,
      httpRequestAcceptLanguage,
      httpResponseStatus,
      httpResponseContentType,
      httpResponseBody,
      httpResponseWwwAuthenticateHeader,
      ...others
    } = this.extra as HTTPErrorDetails & Record<string, unknown>;
    const requestHeaders = pairs(
      ["accept", httpRequestAccept],
      ["accept-language", httpRequestAcceptLanguage],
    );
    const responseHeaders = pairs(
      ["content-type", httpResponseContentType],
      ["www-authenticate", httpResponseWwwAuthenticateHeader],
    );
    return {
      name: this.name,
      source: this.source,
      ...others,
      ...(httpRequestURL ? { url: httpRequestURL } : {}),
      ...(requestHeaders.length > 0
        ? { options: SessionHTTPError.stringify({ headers: requestHeaders }) }
        : {}),
      ...(httpResponseStatus ? { status: httpResponseStatus } : {}),
      ...(httpResponseBody ? { data: SessionHTTPError.stringify(httpResponseBody) } : {}),
      ...(responseHeaders.length > 0 ? { headers: responseHeaders } : {}),
    };
  }
}
