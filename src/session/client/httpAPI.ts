import { now } from "src/core";
import { httpFetch, withTimeoutSignal } from "src/platform/http";
import { SessionErrorKey } from "../constants";
import { type HTTPErrorDetails, SessionHTTPError } from "../errors";
import type { KeycloakConfig } from "../types";
import { KeycloakAPIErrorCode, type KeycloakEndpoint } from "./protocol";

const namesByStatus: Record<number, SessionErrorKey> = {
  400: SessionErrorKey.INPUT,
  401: SessionErrorKey.AUTH_REQUIRED,
  403: SessionErrorKey.ACCESS_DENIED,
  404: SessionErrorKey.NOT_FOUND,
  409: SessionErrorKey.CONFLICT,
  410: SessionErrorKey.GONE,
  422: SessionErrorKey.INPUT,
  429: SessionErrorKey.TOO_MANY_REQUESTS,
  502: SessionErrorKey.SERVER_GATEWAY,
  503: SessionErrorKey.SERVER_GATEWAY,
  504: SessionErrorKey.SERVER_GATEWAY,
};

const STANDARD_PATHS = "protocol/";

/** Servers differ in the status that goes with these codes. */
const namesByCode: Partial<Record<string, SessionErrorKey>> = {
  [KeycloakAPIErrorCode.USER_DISABLED]: SessionErrorKey.USER_DISABLED,
  [KeycloakAPIErrorCode.GRANT_INVALID]: SessionErrorKey.INVALID_GRANT,
  [KeycloakAPIErrorCode.CLIENT_INVALID]: SessionErrorKey.IMPROPERLY_CONFIGURED,
  [KeycloakAPIErrorCode.CLIENT_UNAUTHORIZED]: SessionErrorKey.IMPROPERLY_CONFIGURED,
  [KeycloakAPIErrorCode.ISSUER_INVALID]: SessionErrorKey.IMPROPERLY_CONFIGURED,
  [KeycloakAPIErrorCode.TEMPORARILY_UNAVAILABLE]: SessionErrorKey.SERVER_GATEWAY,
};

/** Only its description tells why a grant was refused. */
const namesOfRefusedGrants: readonly [description: RegExp, name: SessionErrorKey][] = [
  [/temporarily disabled/i, SessionErrorKey.TOO_MANY_REQUESTS],
  [/(account|user) disabled/i, SessionErrorKey.USER_DISABLED],
  [/not fully set up/i, SessionErrorKey.ACCOUNT_INCOMPLETE],
];

interface ErrorBody {
  error?: string;
  error_description?: string;
}

function nameOfCode({ error = "", error_description = "" }: ErrorBody): SessionErrorKey | undefined {
  const name = namesByCode[error];
  const isGrant = name === SessionErrorKey.INVALID_GRANT;
  const reason = isGrant && namesOfRefusedGrants.find(([pattern]) => pattern.test(error_description));
  return reason ? reason[1] : name;
}

/** "Bearer" only says that the access token was refused. */
const isChallenge = (header: string | null | undefined) =>
  Boolean(header) && !/^bearer\b/i.test(header ?? "");

function nameOfAnswer(
  status: number,
  { httpResponseBody, httpResponseWwwAuthenticateHeader }: HTTPErrorDetails,
) {
  if (isChallenge(httpResponseWwwAuthenticateHeader)) {
    return SessionErrorKey.WWW_AUTH_REQUIRED;
  }
  return (
    nameOfCode(httpResponseBody ?? {}) ??
    namesByStatus[status] ??
    (status >= 500 ? SessionErrorKey.SERVER : SessionErrorKey.UNKNOWN_SERVER)
  );
}

/** Seconds; the header holds them or a date. */
function readRetryAfter({ headers }: Response): number | undefined {
  const text = headers.get("retry-after") ?? "";
  const seconds = Number(text) || (Date.parse(text) - now()) / 1000;
  return seconds > 0 ? seconds : undefined;
}

function parseJSON(text: string): { value: unknown } | { failure: unknown } {
  try {
    // Several endpoints answer a success without any body.
    return { value: text === "" ? {} : JSON.parse(text) };
  } catch (failure) {
    return { failure };
  }
}

/** Addresses of the realm and requests to them; everything that fails is a `SessionHTTPError`. */
export class KeycloakHTTPAPI {
  readonly #config: KeycloakConfig;

  constructor(config: KeycloakConfig) {
    this.#config = config;
  }

  getURL(endpoint: KeycloakEndpoint): string {
    const { url, realm } = this.#config;
    if (!url || !realm) {
      throw new SessionHTTPError("The identity server's address or realm is not configured.", {
        name: SessionErrorKey.IMPROPERLY_CONFIGURED,
      });
    }
    return `${url.replace(/\/+$/, "")}/realms/${realm}/${endpoint}`;
  }

  async post(
    endpoint: KeycloakEndpoint,
    body: string | undefined,
    headers: Record<string, string>,
    credentials?: RequestCredentials,
  ): Promise<unknown> {
    const { defaultRequestHeaders, defaultRequestCredentials, iso639S1LanguageCode } = this.#config;
    const requestHeaders = {
      // From a page of another origin, the standard's own paths refuse requests with headers of the app's.
      ...(endpoint.startsWith(STANDARD_PATHS) ? {} : defaultRequestHeaders),
      ...headers,
      Accept: "application/json",
      ...(iso639S1LanguageCode ? { "Accept-Language": iso639S1LanguageCode } : {}),
    };
    const url = this.getURL(endpoint);
    const details: HTTPErrorDetails = {
      httpRequestURL: url,
      httpRequestAccept: requestHeaders.Accept,
      httpRequestAcceptLanguage: iso639S1LanguageCode,
    };
    const { response, text } = await this.#send(
      url,
      {
        method: "POST",
        body,
        headers: requestHeaders,
        credentials: credentials ?? defaultRequestCredentials,
      },
      details,
    );
    return this.#read(response, text, details);
  }

  #send(
    url: string,
    init: RequestInit,
    extra: HTTPErrorDetails,
  ): Promise<{ response: Response; text: string }> {
    return withTimeoutSignal(this.#config.timeout, async (signal) => {
      try {
        const response = await httpFetch(url, { ...init, signal });
        return { response, text: await response.text() };
      } catch (cause) {
        if (signal.aborted) {
          throw new SessionHTTPError("The identity server did not answer in time.", {
            name: SessionErrorKey.TIMEOUT,
            extra: { ...extra },
            cause,
          });
        }
        const name = cause instanceof TypeError ? SessionErrorKey.NETWORK : SessionErrorKey.REQUEST;
        throw new SessionHTTPError("The identity server could not be reached.", {
          name,
          extra: { ...extra },
          cause,
        });
      }
    });
  }

  #read(response: Response, text: string, request: HTTPErrorDetails): unknown {
    const parsed = parseJSON(text);
    if (response.ok && "value" in parsed) {
      return parsed.value;
    }
    const details: HTTPErrorDetails = {
      ...request,
      httpResponseStatus: response.status,
      httpResponseContentType: response.headers.get("content-type"),
      httpResponseBody: "value" in parsed ? parsed.value : text,
      httpResponseWwwAuthenticateHeader: response.headers.get("www-authenticate"),
      httpResponseRetryAfter: readRetryAfter(response),
    };
    if (response.ok) {
      // A hotel's network shows its own page until one has logged in there.
      const isPage = details.httpResponseContentType?.includes("text/html");
      throw new SessionHTTPError("The identity server's answer could not be read.", {
        name: isPage ? SessionErrorKey.NETWORK : SessionErrorKey.DECODE,
        extra: { ...details },
        cause: "failure" in parsed ? parsed.failure : undefined,
      });
    }
    throw new SessionHTTPError(`The identity server answered with status ${response.status}.`, {
      name: nameOfAnswer(response.status, details),
      extra: { ...details },
    });
  }
}
