import { TolvikChallengeError } from "src/core";
import { httpFetch, withTimeoutSignal } from "src/platform/http";
import { parseTolvikAuthSchemes } from "./challengeDemand";

export interface RequestOptions {
  readonly method: "GET" | "POST" | "PUT" | "PATCH" | "DELETE";
  readonly headers: Readonly<Record<string, string>>;
  readonly body?: string;
  /** Milliseconds for the whole exchange, the reading of the body included. */
  readonly timeout: number;
}

type FetchErrorType = "missing-accept" | "content-type-mismatch" | "invalid-json";

/** The exchange took place but cannot be used. */
export class FetchError extends Error {
  override readonly name = "FetchError";
  readonly type: FetchErrorType;

  constructor(type: FetchErrorType, message: string, options?: ErrorOptions) {
    super(message, options);
    this.type = type;
  }
}

interface MediaType {
  readonly type: string;
  readonly subtype: string;
}

function parseMediaType(text: string): MediaType {
  const [type = "", subtype = ""] = (text.split(";")[0] ?? "").trim().toLowerCase().split("/");
  return { type, subtype };
}

function parseJSON(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch (error) {
    throw new FetchError("invalid-json", "The body is not valid JSON", { cause: error });
  }
}

async function readBody(response: Response, accept: string): Promise<unknown> {
  const contentType = response.headers.get("content-type");
  if (contentType) {
    const accepted = parseMediaType(accept);
    const { type, subtype } = parseMediaType(contentType);
    if (type !== accepted.type || subtype !== accepted.subtype) {
      throw new FetchError(
        "content-type-mismatch",
        `Content type negotiation failed, server returned ${contentType}, we accept ${accept}`,
      );
    }
    if (subtype === "json") {
      return parseJSON(await response.text());
    }
    if (type === "text") {
      return response.text();
    }
  }
  return response.status === 204 ? null : response.arrayBuffer();
}

/** Sends a request and decodes the reply; a reply that demands a challenge fails whatever its status. */
export function fetchDataWithTimeout(
  url: string,
  { timeout, ...init }: RequestOptions,
): Promise<{ response: Response; data: unknown }> {
  return withTimeoutSignal(timeout, async (signal) => {
    const accept = init.headers.Accept;
    if (!accept) {
      throw new FetchError("missing-accept", "Request is missing Accept header");
    }
    const response = await httpFetch(url, { ...init, signal });
    const authSchemes = parseTolvikAuthSchemes(response);
    if (authSchemes) {
      throw new TolvikChallengeError(authSchemes);
    }
    return { response, data: await readBody(response, accept) };
  });
}
